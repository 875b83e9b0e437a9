/*
 * Checks that letters become signs by the nearest element around them that names a font, and only
 * if a symbol font comes first there.
 */
import { expect, it } from 'vitest'
import { readSymbolFonts } from './symbolFonts'

// The second box is U+F0A3: its low byte A3 is "£", which the table pairs with "□". "Row" stays,
// as its own font hides the Wingdings around it.
it.each([
  ['an arrow', `导入<span style='font-family:Wingdings;mso-ascii-font-family:宋体;mso-symbol-font-family:Wingdings'><span style='mso-char-type:symbol;mso-symbol-font-family:Wingdings'>à</span></span>新授`, '导入→新授'],
  ['boxes', `<span style='font-family:"Wingdings 2";mso-char-type:symbol'>R</span>是 <span style='font-family:"Wingdings 2"'>\uF0A3</span>否`, '☑是 □否'],
  ['signs of geometry', '<span style="font-family: Symbol;">ÐA</span><span style="font-family: Segoe UI Symbol, Symbol">a</span>', '∠Aa'],
  ['only their letters', '<span style="font-family:Wingdings">文<span style="font-family:宋体">Row</span></span><span style="mso-bidi-font-family:Symbol">a</span>', '文Rowa'],
])('reads %s that Word draws with the letters of a font', (_case, html, text) => {
  const { body } = new DOMParser().parseFromString(html, 'text/html')
  readSymbolFonts(body)
  expect(body.textContent).toBe(text)
})
