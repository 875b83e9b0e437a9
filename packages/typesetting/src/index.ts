export { missingGlyphs } from './GlyphFont.ts'
export { typeset } from './typeset.ts'
