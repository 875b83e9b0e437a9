import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { basename, dirname, join } from 'node:path'
import type { Plugin } from 'vite'

const moduleName = 'virtual:svg-sprite'
const artwork = join(import.meta.dirname, '../artwork')
const commonIcons = join(artwork, 'icons')

/**
 * Gathers the SVG files of an app's icon folder into one sprite: `icons/drive.svg` becomes the symbol "icon-drive".
 * Common icons of the artwork come along when the app's source names them in quotes; the app's own icon of the
 * same name wins. Importing "virtual:svg-sprite" makes them known to `iconAddress`.
 *
 * Pictures that only one feature shows stay out of the app's start: "virtual:svg-sprite/FOLDER", with a folder
 * below `src`, is a sprite of their own.
 */
export function svgSprite(folder: string): Plugin {
  return {
    name: 'svg-sprite',
    resolveId: (id) => (id === moduleName || id.startsWith(`${moduleName}/`) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(`\0${moduleName}`)) return
      const ownFolder = id.slice(moduleName.length + 2)
      if (ownFolder) return keepIcons(listFiles(join(dirname(folder), ownFolder), /\.svg$/))
      const own = listFiles(folder, /\.svg$/)
      const ownNames = new Set(own.map(iconName))
      const common = listFiles(commonIcons, /\.svg$/).filter((file) => !ownNames.has(iconName(file)))
      // A page under development may name any of them with the next change.
      const files = [...own, ...(this.meta.watchMode ? common : keepNamed(common, dirname(folder)))]
      for (const file of files) this.addWatchFile(file)
      return keepIcons(files)
    },
  }
}

function listFiles(folder: string, name: RegExp): string[] {
  if (!existsSync(folder)) return []
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => name.test(file))
    .sort()
    .map((file) => join(folder, file))
}

function iconName(file: string): string {
  return basename(file, '.svg')
}

function keepNamed(icons: string[], sourceFolder: string): string[] {
  const source = listFiles(sourceFolder, /\.(ts|vue)$/).map((file) => readFileSync(file, 'utf8')).join('\n')
  const quoted = new Set(Array.from(source.matchAll(/(?<=['"])[a-z-]+(?=['"])/g), String))
  return icons.filter((file) => quoted.has(iconName(file)))
}

function readSymbol(file: string): string {
  const name = iconName(file)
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

function keepIcons(files: string[]): string {
  const symbols = Object.fromEntries(files.map((file) => [iconName(file), readSymbol(file)]))
  return `
    import { keepIcons } from ${JSON.stringify(join(artwork, 'src/sprite.ts'))}
    keepIcons(${JSON.stringify(symbols)})
  `
}
