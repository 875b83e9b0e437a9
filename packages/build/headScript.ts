import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { type IndexHtmlTransformHook, minifySync } from 'vite'

/** Puts one of the scripts beside this file into the page, before its modules run. */
export function headScript(name: string): IndexHtmlTransformHook {
  return () => {
    const file = join(import.meta.dirname, name)
    return [{ tag: 'script', children: minifySync(file, readFileSync(file, 'utf8')).code, injectTo: 'head' }]
  }
}
