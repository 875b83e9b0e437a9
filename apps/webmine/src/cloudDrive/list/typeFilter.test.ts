import { expect, it } from 'vitest'
import { chooseTypes, toSuffixFilter } from './typeFilter'

it.each([
  [['all'], ['all', 'ppt'], ['ppt']],
  [['ppt'], ['ppt', 'all'], ['all']],
  [['ppt'], [], ['all']],
  [['ppt'], ['ppt', 'word'], ['ppt', 'word']],
])('turns the types %j with %j into %j', (before, now, chosen) => {
  expect(chooseTypes(before, now)).toEqual(chosen)
})

it('asks for the extensions of the chosen types, and for unknown ones with "other"', () => {
  expect(toSuffixFilter(['ppt', 'word', 'other'])).toEqual({ fileSuffixs: ['ppt', 'pptx', 'qlmf', 'doc', 'docx'], suffixType: '1' })
  expect(toSuffixFilter(['all'])).toEqual({ fileSuffixs: [], suffixType: '' })
})
