import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import type { Plugin } from 'vite'

const moduleName = 'virtual:svg-sprite'
const resolvedName = `\0${moduleName}`

/**
 * Gathers the SVG files of a folder into one sprite: `icons/drive.svg` becomes the symbol "icon-drive".
 * Importing "virtual:svg-sprite" puts the sprite into the page.
 */
export function svgSprite(folder: string): Plugin {
  return {
    name: 'svg-sprite',
    resolveId: (id) => (id === moduleName ? resolvedName : undefined),
    load(id) {
      if (id !== resolvedName) return
      const files = listSvgFiles(folder)
      for (const file of files) this.addWatchFile(file)
      return insertSprite(files.map(readSymbol).join(''))
    },
  }
}

function listSvgFiles(folder: string): string[] {
  if (!existsSync(folder)) return []
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.svg'))
    .sort()
    .map((name) => join(folder, name))
}

function readSymbol(file: string): string {
  const name = basename(file, '.svg')
  const match = /<svg([^>]*)>([\s\S]*)<\/svg>/.exec(readFileSync(file, 'utf8'))
  if (!match) throw new Error(`${file} holds no svg element`)
  const kept = [...match[1]!.matchAll(/\s(viewBox|fill|stroke|stroke-width|stroke-linecap|stroke-linejoin)="[^"]*"/g)]
  // Ids of gradients and masks would meet in the shared sprite.
  const body = match[2]!
    .replace(/\bid="([^"]+)"/g, `id="${name}-$1"`)
    .replace(/url\(#([^)]+)\)/g, `url(#${name}-$1)`)
    .replace(/href="#([^"]+)"/g, `href="#${name}-$1"`)
    .replace(/>\s+</g, '><')
  return `<symbol id="icon-${name}"${kept.map((attribute) => attribute[0]).join('')}>${body.trim()}</symbol>`
}

function insertSprite(symbols: string): string {
  return `
    const symbols = ${JSON.stringify(symbols)}
    function insert() {
      const sprite = document.createElementNS('http://www.w3.org/2000/svg', 'svg')
      sprite.setAttribute('aria-hidden', 'true')
      sprite.style.cssText = 'position:absolute;width:0;height:0'
      sprite.innerHTML = symbols
      document.body.insertBefore(sprite, document.body.lastChild)
    }
    if (document.readyState === 'loading') document.addEventListener('DOMContentLoaded', insert, { once: true })
    else insert()
  `
}
