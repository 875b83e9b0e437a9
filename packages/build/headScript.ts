import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { IndexHtmlTransform } from 'vite'

/**
 * Puts one of the scripts beside this file before the page's own. The build makes it the start of the app's code: scripts
 * within the page itself would each need to be named by a content security policy.
 */
export function headScript(name: string): IndexHtmlTransform {
  const children = readFileSync(join(import.meta.dirname, name), 'utf8')
  return { order: 'pre', handler: () => [{ tag: 'script', attrs: { type: 'module' }, children, injectTo: 'head' }] }
}
