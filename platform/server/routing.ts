/*
 * Turns the services' route tables into one ordered list of patterns and finds the handler for a
 * request in it. The constructor compiles each route once for each base of its service, and both
 * lookups first take the test builds' part out of the path. The first match wins, so the order of
 * services, and of keys within one, decides between overlapping patterns.
 */
import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import type { Handler, Service, SocketHandler } from './service.ts'

interface Route {
  method: string
  pattern: RegExp
  handler: Handler
}

export interface Match {
  handler: Handler
  params: Record<string, string>
}

export class Routing {
  readonly #routes: Route[] = []

  constructor(readonly services: Service[]) {
    for (const service of services) {
      for (const [key, handler] of Object.entries(service.routes)) {
        const [method = '', path = ''] = key.split(' ')
        for (const base of [service.base].flat()) this.#routes.push({ method, pattern: compile(base + path), handler })
      }
    }
  }

  find(method: string, path: string): Match | undefined {
    path = withoutEnvironment(path)
    for (const route of this.#routes) {
      const found = route.method === method && route.pattern.exec(path)
      if (found) return { handler: route.handler, params: decodeAll(found.groups) }
    }
    return undefined
  }

  findSocket(path: string): SocketHandler | undefined {
    path = withoutEnvironment(path)
    for (const service of this.services) {
      for (const base of [service.base].flat()) {
        // Sockets are looked up by the exact rest behind the base; names and "*" mean nothing
        // here.
        const handler = path.startsWith(base) && service.sockets?.[path.slice(base.length)]
        if (handler) return handler
      }
    }
    return undefined
  }

  /** Whether a path belongs to a service at all, so that a wrong one ends in 404 instead of an app's page. */
  owns(path: string): boolean {
    return ['/services/', '/api/', '/newSystem/'].some((base) => path.startsWith(base))
  }
}

export async function loadServices(folder = join(import.meta.dirname, 'services')): Promise<Service[]> {
  // Sorted, because this order becomes the order in which routes are tried; Promise.all keeps it.
  const files = readdirSync(folder).filter((name) => name.endsWith('.service.ts')).sort()
  const modules = await Promise.all(files.map((name) => import(pathToFileURL(join(folder, name)).href)))
  return modules.map((module: { default: Service }) => module.default)
}

/** Test builds speak to the same services, but at addresses of their own: the log tells who went to the wrong ones. */
function withoutEnvironment(path: string): string {
  return path.replace(/^\/services\/testing\//, '/services/')
}

function compile(path: string): RegExp {
  const source = path
    .replace(/[.+?^${}()|[\]\\]/g, '\\$&')
    .replace(/:(\w+)/g, '(?<$1>[^/]+)')
    .replace(/\*$/, '(?<rest>.*)')
  return new RegExp(`^${source}$`)
}

function decodeAll(groups: Record<string, string> = {}): Record<string, string> {
  // Decoded only after matching, so an escaped slash stays inside its value.
  return Object.fromEntries(Object.entries(groups).map(([name, value]) => [name, decodeURIComponent(value)]))
}
