/*
 * Finds icons that are named but not drawn: the SVG file names of the app and of the shared
 * artwork are gathered into one set, against which the names in Vue sources and the weather kinds
 * are checked.
 */
import { expect, it } from 'vitest'

const own = Object.keys(import.meta.glob('./*.svg'))
const common = Object.keys(import.meta.glob('../../../../packages/artwork/icons/*.svg'))
const names = new Set([...own, ...common].map((path) => /([^/]+)\.svg$/.exec(path)![1]))

const sources = import.meta.glob<string>('../**/*.vue', { eager: true, query: '?raw', import: 'default' })

it('has a drawing for every icon that a template names', () => {
  // Sees only a literal `name`: a bound `:name` doesn't match, as the pattern wants white space
  // right before the word.
  const missing = Object.entries(sources).flatMap(([path, source]) =>
    Array.from(source.matchAll(/<(?:svg-icon|SvgIcon)\b[^>]*?\sname="([^"]+)"/g), (match) => match[1]!)
      .filter((name) => !names.has(name))
      .map((name) => `${name} in ${path}`))
  expect(missing).toEqual([])
})

it('draws every kind of weather', async () => {
  const { weatherKindOf } = await import('../workbench/header/weatherKinds')
  expect([...'晴雷云雨雪阴'].map((word) => weatherKindOf(word).icon).filter((name) => !names.has(name))).toEqual([])
})
