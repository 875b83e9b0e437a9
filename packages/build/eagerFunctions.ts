import type { Plugin } from 'vite'

/**
 * Asks the browser to compile a file's functions beside the page's own work, not one by one when it first calls them: a
 * twelfth of a slow whiteboard's start. Browsers look for this in a file's first line; older ones pass over it.
 */
export function eagerFunctions(): Plugin {
  return {
    name: 'eager-functions',
    generateBundle: {
      // The build itself still writes lists of files above the code.
      order: 'post',
      handler(_, bundle) {
        for (const file of Object.values(bundle)) if (file.type === 'chunk') file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
      },
    },
  }
}
