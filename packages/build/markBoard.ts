import type { Plugin } from 'vite'
import { headScript } from './headScript.ts'

/** Gives the page's root the class `on-board` where a whiteboard shows it. */
export function markBoard(): Plugin {
  return { name: 'mark-board', transformIndexHtml: headScript('markBoard.js') }
}
