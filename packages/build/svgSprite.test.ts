// @vitest-environment node
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Plugin } from 'vite'
import { expect, it, onTestFinished } from 'vitest'
import { svgSprite } from './svgSprite.ts'

it('puts the app’s icons and the common ones that it names into a build', () => {
  const source = mkdtempSync(join(tmpdir(), 'sprite-'))
  onTestFinished(() => rmSync(source, { recursive: true }))
  mkdirSync(join(source, 'icons'))
  writeFileSync(join(source, 'icons/close.svg'), '<svg viewBox="0 0 24 24"><path d="M1 2"/></svg>')
  // Only names in quotes count: 'eye' and 'eye-off' bring the common icons, while 'close' is taken
  // from the app's own folder.
  writeFileSync(join(source, 'Page.vue'), `<SvgIcon name="close" /><SvgIcon :name="isOpen ? 'eye' : 'eye-off'" />`)

  const { load } = svgSprite(join(source, 'icons')) as Plugin & { load: (this: object, id: string) => string }
  // `load` needs no more of its context than these two members. With `watchMode` on, all common
  // icons would come along, named or not.
  const sprite = load.call({ meta: { watchMode: false }, addWatchFile: () => {} }, '\0virtual:svg-sprite')

  // Own icons come first, then the common ones sorted by file name: '-' sorts before '.', so
  // 'eye-off.svg' precedes 'eye.svg'.
  expect(Array.from(sprite.matchAll(/icon-([a-z-]+)/g), (match) => match[1])).toEqual(['close', 'eye-off', 'eye'])
  expect(sprite).toContain('M1 2')
})

it('keeps the pictures of one feature in a sprite of their own', () => {
  const source = mkdtempSync(join(tmpdir(), 'sprite-'))
  onTestFinished(() => rmSync(source, { recursive: true }))
  mkdirSync(join(source, 'game/cards'), { recursive: true })
  writeFileSync(join(source, 'game/cards/ace.svg'), '<svg viewBox="0 0 24 24"><path d="M3 4"/></svg>')

  const { load } = svgSprite(join(source, 'icons')) as Plugin & { load: (this: object, id: string) => string }
  const context = { meta: { watchMode: false }, addWatchFile: () => {} }

  // The path after the module name is looked up beside the icon folder, here as `game/cards` in
  // `source`.
  expect(load.call(context, '\0virtual:svg-sprite/game/cards')).toContain('icon-ace')
  // No `icons` folder exists here, which counts as an empty one.
  expect(load.call(context, '\0virtual:svg-sprite')).not.toContain('icon-ace')
})
