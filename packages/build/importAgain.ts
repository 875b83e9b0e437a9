import type { Plugin } from 'vite'
import { headScript } from './headScript.ts'

/** Lets code that didn't come on a dead line come later: each `import()` of the built files asks again. */
export function importAgain(): Plugin {
  return {
    name: 'import-again',
    apply: 'build',
    transformIndexHtml: headScript('importAgain.js'),
    generateBundle: {
      // The build itself looks for each `import()` first, to name the files that it needs.
      order: 'post',
      handler(_, bundle) {
        for (const file of Object.values(bundle)) {
          if (file.type === 'chunk') file.code = file.code.replace(/\bimport\((`[^`]+`)\)/g, 'importAgain($1,import.meta.url)')
        }
      },
    },
  }
}
