import type { Plugin } from 'vite'
import { headScript } from './headScript.ts'

/** Gives the page the functions that old web views lack. */
export function missingFunctions(): Plugin {
  return { name: 'missing-functions', transformIndexHtml: headScript('missingFunctions.js') }
}
