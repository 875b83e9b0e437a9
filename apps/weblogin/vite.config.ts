/*
 * Sets up the build of the sign-in app and adds a plugin for its runtime configuration script. The
 * plugin composes the script once the configuration is resolved, then serves it in development or
 * emits it as an asset in a build, and the page loads it by a script tag.
 */
import { randomBytes } from 'node:crypto'
import { loadEnv, type Plugin } from 'vite'
import { appConfig } from '../../packages/build/appConfig.ts'

const version = '5.5.5'
/**
 * Differs each time this configuration is evaluated, so the script's address changes with a new
 * build even when the version doesn't.
 */
const buildId = randomBytes(4).toString('hex')

/**
 * The configuration file beside the page, which a deployment may change without a new build.
 * Its global can't be replaced by anything in the page.
 */
function runtimeConfiguration(): Plugin {
  let source = ''
  return {
    name: 'runtime-configuration',
    configResolved({ mode, root }) {
      const { VITE_GLOB_API_URL = '' } = loadEnv(mode, root)
      // Freezing protects the object's fields, and the property definition keeps the global itself
      // from being reassigned; neither covers the other.
      source = [
        `window._WEB_AUTH_APP_CONF_ = ${JSON.stringify({ VITE_GLOB_API_URL })}`,
        'Object.freeze(window._WEB_AUTH_APP_CONF_)',
        'Object.defineProperty(window, "_WEB_AUTH_APP_CONF_", { configurable: false, writable: false })',
      ].join('\n')
    },
    configureServer(server) {
      server.middlewares.use('/_app.config.js', (_request, response) => {
        response.setHeader('Content-Type', 'text/javascript')
        response.end(source)
      })
    },
    generateBundle() {
      this.emitFile({ type: 'asset', fileName: '_app.config.js', source })
    },
    // Stands at the top of the head because the app's settings read the global as soon as their
    // module runs.
    transformIndexHtml: () => [
      { tag: 'script', attrs: { src: `./_app.config.js?v=${version}-${buildId}` }, injectTo: 'head-prepend' },
    ],
  }
}

export default appConfig(import.meta.dirname, { plugins: [runtimeConfiguration()] })
