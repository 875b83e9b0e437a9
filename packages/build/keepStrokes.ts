import type { Plugin } from 'vite'
import { headScript } from './headScript.ts'

/** Lets the first press after a quick stroke count. */
export function keepStrokes(): Plugin {
  return { name: 'keep-strokes', transformIndexHtml: headScript('keepStrokes.js') }
}
