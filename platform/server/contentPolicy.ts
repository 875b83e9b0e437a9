import { readFileSync } from 'node:fs'
import { join } from 'node:path'

const readme = readFileSync(join(import.meta.dirname, '../../README.md'), 'utf8')
/** What the README gives to whoever serves the apps: whatever it breaks breaks here first. */
const written = /^default-src [^`]+/m.exec(readme)?.[0]
if (!written) throw new Error('README.md gives no content security policy')

const policy = written.trim()
  .replaceAll(/\s+/g, ' ')
  // Here nothing is encrypted, and the whiteboards frame the apps from an origin of their own.
  .replaceAll('https:', 'https: http:')
  .replaceAll('wss:', 'wss: ws:')
  .replace("frame-ancestors 'self'", '$& http://localhost:* http://*.localhost:*')

/** What a page of this app may load and run, and who may frame it, with the exceptions that the README names. */
export function contentPolicy(app: string, path: string): string {
  if (path.endsWith('/empty.html')) return `${policy.replace("script-src 'self'", "$& 'unsafe-inline' 'unsafe-eval'")}; script-src-attr 'none'`
  return app === 'webformulatool' ? policy.replace(/; frame-ancestors [^;]+/, '') : policy
}
