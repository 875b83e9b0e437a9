/*
 * Checks that an export rejects instead of waiting forever when its sheet is taken from the page.
 */
import { expect, it, vi } from 'vitest'
import { exportElementToPdf } from './exportElementToPdf'

// This drawing never settles, so only the watch on the sheet can end the export.
vi.mock('@zumer/snapdom', () => ({ snapdom: { toCanvas: () => new Promise(() => {}) } }))

it('ends when the text leaves the page while it is drawn', async () => {
  document.body.innerHTML = '<main><div><p>课文</p></div></main>'
  const paper = document.querySelector('div')!
  const printing = exportElementToPdf({ paper, text: paper })
  setTimeout(() => document.body.replaceChildren(), 100)
  await expect(printing).rejects.toThrow('has left the page')
})
