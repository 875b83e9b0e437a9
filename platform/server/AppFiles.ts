import { existsSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { join } from 'node:path'
import type { ViteDevServer } from 'vite'
import type { HostKind, HostState } from '../hosts/types.ts'
import { deployment } from './address.ts'
import { contentPolicy } from './contentPolicy.ts'
import { findFile, sendFile } from './staticFiles.ts'

const root = join(import.meta.dirname, '../..')
const hostScript = join(root, 'platform/dist/page/page.js')

const besideTeacherSpace = {
  '/child/teach-plan': 'webtool',
  '/child/courseware': 'child-app',
  '/child/classroom-exercise': 'child-app',
  '/formula': 'webformulatool',
}
/** What an app's origin serves below further paths; the teacher space knows itself by one, too. */
const embedded: Record<string, Record<string, string>> = {
  webmine: { '/workbench': 'webmine', ...besideTeacherSpace },
  webtestmine: { '/workbench': 'webtestmine', '/child/testing/teach-plan': 'webtool', ...besideTeacherSpace },
  webtool: { '/formula': 'webformulatool' },
}

/** The apps that a deployment serves on one origin. */
const deployed = ['weblogin', 'webmine', 'webtool', 'webtoolclassmanagement', 'webformulatool']

/** Builds that aren't named after their app. */
const builds: Record<string, string> = {
  // The empty page is what the speed of every start is measured against.
  empty: 'e2e/bench/empty/dist/platform',
  webtestlogin: 'apps/weblogin/dist/platform-testing',
  webtestmine: 'apps/webmine/dist/platform-testing',
  earlierclassmanagement: 'apps/webtoolclassmanagement/dist/platform-earlier',
}

export interface PageHost {
  kind: HostKind
  app: string
  state: HostState
}

/** Serves the apps as they are built, each page with its host's script in front; one app may run with live reload. */
export class AppFiles {
  #dev: { app: string; server: ViteDevServer } | undefined

  async develop(app: string): Promise<void> {
    const { createServer } = await import('vite')
    const server = await createServer({
      root: join(root, 'apps', app),
      configFile: join(root, 'apps', app, 'vite.config.ts'),
      mode: 'platform',
      base: '/',
      appType: 'custom',
      server: { middlewareMode: true, allowedHosts: ['.localhost'] },
    })
    this.#dev = { app, server }
  }

  has(app: string): boolean {
    return this.#dev?.app === app || existsSync(builtFolder(app))
  }

  async serve(request: IncomingMessage, response: ServerResponse, path: string, host: PageHost): Promise<boolean> {
    if (path === '/__host/page.js') {
      sendFile(response, hostScript)
      return true
    }
    if (host.app === deployment) {
      const app = deployed.find((name) => path.split('/')[1] === name)
      if (path === `/${app}`) return redirect(response, `${path}/`)
      if (path === '/previewNetpad') return redirect(response, `/webtool/#${request.url}`)
      host = { ...host, app: app ?? 'webmine' }
      if (app) path = path.slice(app.length + 1)
    }
    for (const [below, app] of Object.entries(embedded[host.app] ?? {})) {
      if (path === below) return redirect(response, `${below}/`)
      // In a window of its own, also one on the whiteboard, such an app has the host, too; inside a page it goes through that page.
      const isWindow = request.headers['sec-fetch-dest'] === 'document' || request.headers['sec-fetch-site'] !== 'same-origin'
      if (path.startsWith(`${below}/`)) return this.#serveBuilt(response, app, path.slice(below.length), isWindow ? { ...host, app } : undefined)
    }
    if (host.app === 'webtoolclassmanagement' && path.startsWith('/earlier/')) return this.#serveBuilt(response, 'earlierclassmanagement', path.slice('/earlier'.length), host)
    // The app turns this path into its route.
    if (host.app === 'webtool' && path === '/previewNetpad') path = '/'
    if (this.#dev?.app === host.app) return this.#serveLive(this.#dev.server, request, response, path, host)
    return this.#serveBuilt(response, host.app, path, existsSync(siteFolder(host.app)) ? undefined : host)
  }

  async #serveBuilt(response: ServerResponse, app: string, path: string, host?: PageHost): Promise<boolean> {
    const found = await findFile(builtFolder(app), path)
    if (!found) return false
    if (found.endsWith('.html') && !existsSync(siteFolder(app))) response.setHeader('content-security-policy', contentPolicy(app, path))
    if (host && found.endsWith('index.html')) sendPage(response, await readFile(found, 'utf8'), host)
    else sendFile(response, found)
    return true
  }

  async #serveLive(server: ViteDevServer, request: IncomingMessage, response: ServerResponse, path: string, host: PageHost): Promise<boolean> {
    if (path === '/' || path === '/index.html') {
      const page = await readFile(join(server.config.root, 'index.html'), 'utf8')
      response.setHeader('content-security-policy', contentPolicy(host.app, path))
      sendPage(response, await server.transformIndexHtml(path, page), host)
      return true
    }
    return new Promise((resolve) => {
      response.once('close', () => resolve(true))
      server.middlewares(request, response, () => resolve(false))
    })
  }
}

/** Pages of others: sites that the apps frame, and applications that they embed. The test builds know them by other names. */
function siteFolder(site: string): string {
  return join(root, 'platform/sites', site.replace(/^testing-/, ''))
}

function builtFolder(app: string): string {
  if (existsSync(siteFolder(app))) return siteFolder(app)
  return join(root, builds[app] ?? `apps/${app}/dist/platform`)
}

function sendPage(response: ServerResponse, page: string, host: PageHost): void {
  const described = JSON.stringify(host).replaceAll('&', '&amp;').replaceAll('"', '&quot;')
  const script = `<script src="/__host/page.js" data-host="${described}"></script>`
  response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' })
  response.end(page.replace(/<head[^>]*>/, (head) => head + script))
}

function redirect(response: ServerResponse, location: string): boolean {
  response.writeHead(302, { location })
  response.end()
  return true
}
