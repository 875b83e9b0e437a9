/*
 * Checks the type filter in both directions: from ticked types to the filter that is sent, and
 * from a filter back to its types. It also checks whether a filtered list would show a new file.
 */
import { expect, it } from 'vitest'
import { fileSuffixGroups } from '../../resources/files/fileSuffixGroups'
import type { ResourceFilter, ResourceRecord } from '../../resources/ResourceRecord'
import { chooseTypes, showsFile, toSuffixFilter, typesOf } from './typeFilter'

// Rows give the ticks before, the ticks after and the outcome. The last one ticks all eight single
// types, which folds them into 'all'.
it.each([
  [['all'], ['all', 'ppt'], ['ppt']],
  [['ppt'], ['ppt', 'all'], ['all']],
  [['ppt'], [], ['all']],
  [['ppt'], ['ppt', 'word'], ['ppt', 'word']],
  [['ppt'], ['ppt', 'word', 'pdf', 'excel', 'image', 'video', 'audio', 'other'], ['all']],
])('turns the types %j with %j into %j', (before, now, chosen) => {
  expect(chooseTypes(before, now)).toEqual(chosen)
})

it('asks for the extensions of the chosen types, and for unknown ones with "other"', () => {
  // The extensions follow the order of the type table. 'other' adds none and sets `suffixType`
  // instead.
  expect(toSuffixFilter(['ppt', 'word', 'other'])).toEqual({ fileSuffixs: ['ppt', 'pptx', 'qlmf', 'doc', 'docx'], suffixType: '1' })
  expect(toSuffixFilter(['all'])).toEqual({ fileSuffixs: [], suffixType: '' })
})

it.each([['all'], ['ppt', 'word'], ['pdf', 'other']])('finds the types %s in their filter again', (...types) => {
  expect(typesOf(toSuffixFilter(types))).toEqual(types)
})

// The group for 'other' lists the known extensions, which `typesOf` must not read as those types
// being chosen.
it('names the type to which somebody else has narrowed a list', () => {
  const types = Object.entries(fileSuffixGroups).map(([type, group]) => [type, typesOf({ suffixType: '', ...group })])
  expect(types).toEqual(types.map(([type]) => [type, [type]]))
})

// With 'ppt' and 'other' chosen, .pptx is listed and .epub unknown, so both would show; .docx is
// known but not listed, so it stays out.
it.each([
  [{}, '.DOCX', true],
  [{ searchValue: '古诗' }, '.docx', false],
  [{ ...fileSuffixGroups.image }, '.docx', false],
  [{ ...fileSuffixGroups.word }, '.DOCX', true],
  [{ ...fileSuffixGroups.other }, '.docx', false],
  [{ ...fileSuffixGroups.other }, '.epub', true],
  [toSuffixFilter(['ppt', 'other']), '.pptx', true],
  [toSuffixFilter(['ppt', 'other']), '.docx', false],
])('holds in a list with the filter %j a new file %s: %s', (filter, suffix, isShown) => {
  const file = { resourceName: '家长会发言稿', filePath: `/files/1${suffix}` } as ResourceRecord
  expect(showsFile({ searchValue: '', fileSuffixs: [], suffixType: '', ...filter } as ResourceFilter, file)).toBe(isShown)
})
