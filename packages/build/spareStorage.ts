import type { Plugin } from 'vite'
import { headScript } from './headScript.ts'

/** Lets the apps work where the browser keeps no site data, or has no room for more. */
export function spareStorage(): Plugin {
  return { name: 'spare-storage', transformIndexHtml: headScript('spareStorage.js') }
}
