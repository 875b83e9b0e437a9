/*
 * Checks that copied pictures carry their measured height as a fixed style, both inside a block
 * and as a block.
 */
import { expect, it } from 'vitest'
import { layOutSheets } from './layOutSheets'

it('knows the height of pictures that load later on the sheet, within a block or as one', () => {
  document.body.innerHTML = '<main><img><p>课文<img></p></main>'
  for (const picture of document.querySelectorAll('img')) {
    // With a naturalWidth of 0 they would count as never loaded and get at least 120px.
    Object.defineProperties(picture, { naturalWidth: { value: 682 }, offsetWidth: { value: 682 }, offsetHeight: { value: 60 } })
  }
  const text = document.querySelector('main')!
  const [printed] = [...layOutSheets({ paper: text, text }, 1000)].map(({ sheet }) => [...sheet.querySelectorAll('img')].map(({ style }) => style.height))
  expect(printed).toEqual(['60px', '60px'])
})
