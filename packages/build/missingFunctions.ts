import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { minifySync, type Plugin } from 'vite'

/** Puts the functions that old web views lack into the page, before its modules run. */
export function missingFunctions(): Plugin {
  const file = join(import.meta.dirname, 'missingFunctions.js')
  return {
    name: 'missing-functions',
    transformIndexHtml: () => [
      { tag: 'script', children: minifySync(file, readFileSync(file, 'utf8')).code, injectTo: 'head' },
    ],
  }
}
