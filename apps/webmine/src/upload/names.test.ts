/*
 * Checks that the first object name offered is the readable one, cleaned and shortened, and that
 * the alternatives differ.
 */
import { expect, it } from 'vitest'
import { encodeObjectPath, objectNamesOf } from './objectName'

// The 80 characters leave out the extension, and a stem with nothing usable becomes `file`.
it.each([
  [' report (final)#2.docx', 'docs/report_(final)_2.docx'],
  ['.env', 'docs/file.env'],
  ['README', 'docs/README'],
  ['___.pdf', 'docs/file.pdf'],
  [`${'a'.repeat(100)}.txt`, `docs/${'a'.repeat(80)}.txt`],
])('stores "%s" of the drive as %s while that is free', (name, stored) => {
  const names = objectNamesOf(new File(['x'], name), 'docs/')
  expect(names[0]).toBe(stored)
  expect(new Set(names).size).toBe(3)
})

it('gives files of one name different second names', () => {
  // Name and modification time are equal here, so something else must set the second names apart.
  const [one, other] = ['one', 'other'].map((content) => objectNamesOf(new File([content], 'a.txt', { lastModified: 1 }))[1])
  expect(one).not.toBe(other)
  expect(encodeObjectPath('docs/第1课_(终稿).docx')).toBe('docs/%E7%AC%AC1%E8%AF%BE_%28%E7%BB%88%E7%A8%BF%29.docx')
})
