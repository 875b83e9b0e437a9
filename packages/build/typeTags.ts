import type { Plugin } from 'vite'

/**
 * Lodash looks for faults of browsers long gone as soon as it is loaded. In a module that look throws, and a browser
 * reads the whole file again to say where: a fifth of a slow whiteboard's start. No browser of ours has those faults.
 */
export function typeTags(): Plugin {
  return {
    name: 'type-tags',
    load: (id) => (id.endsWith('/lodash-es/_getTag.js') ? `export { default } from './_baseGetTag.js'` : undefined),
  }
}
