/*
 * Sets up the build of the web app and puts its name, version, build time and commit into the code
 * as the constant __APP_INFO__.
 */
import { execFileSync } from 'node:child_process'
import dayjs from 'dayjs'
import { appConfig } from '../../packages/build/appConfig.ts'
import { fewFiles } from '../../packages/build/fewFiles.ts'

export default appConfig(import.meta.dirname, {
  build: { modulePreload: { polyfill: false }, ...fewFiles({ services: /\/shell\/http\/index\.ts$/, screens: /\/workbench\/WorkbenchPage\.vue$/ }) },
  define: {
    __APP_INFO__: JSON.stringify({
      pkg: { name: 'teaching-zumbra-app', version: '2.0.0' },
      lastBuildTime: dayjs().format('YYYY-MM-DD HH:mm:ss'),
      commitHash: readCommitHash(),
    }),
  },
})

function readCommitHash(): string {
  try {
    return execFileSync('git', ['rev-parse', '--short', 'HEAD'], { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim()
  } catch {
    // Without git or a repository the call throws; the build then goes on without a hash.
    return ''
  }
}
