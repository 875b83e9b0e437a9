/*
 * Checks that a record's type, origin and file together decide its cover icon and tag.
 */
import { expect, it } from 'vitest'
import type { ResourceRecord } from './ResourceRecord'
import { coverIconOf, tagKeyOf } from './resourceKinds'

// Types 0 and 1 have no cover of their own, so the file's extension decides, in either case of
// letters; a folder gets its own icon and no tag.
it.each([
  ['a plan of the lesson editor', { resourceType: 8, quoteType: 3, fileSuffix: '.pdf' }, 'file-icon-jiaoan', 'teachingPlan'],
  ['a plan that came as a document', { resourceType: 8, quoteType: '3', fileSuffix: 'docx' }, 'resource-icon-word', 'teachingPlan'],
  ['a plain file', { resourceType: 1, quoteType: 7, filePath: '/files/a.pdf' }, 'resource-icon-pdf', 'pdf'],
  ['a file in capitals', { resourceType: 0, quoteType: 7, filePath: '/files/a.PDF' }, 'resource-icon-pdf', 'pdf'],
  ['a folder of the old system', { folder: '1', resourceType: 1, quoteType: 2 }, 'resource-icon-folder', ''],
])('shows %s as what teachers know it for', (_case, record, icon, tag) => {
  // The default stands before the spread, so a row can make itself a folder.
  const resource = { folder: '0', ...record } as ResourceRecord
  expect([coverIconOf(resource), tagKeyOf(resource)]).toEqual([icon, tag && `resource.type.${tag}`])
})
