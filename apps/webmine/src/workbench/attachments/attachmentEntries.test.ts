/*
 * Checks the round trip of attachments from stored records to entries and back.
 */
import { expect, it } from 'vitest'
import { readAttachments, writeAttachments } from './attachmentEntries'

it('stores again what it has loaded, files first, and nothing that is on its way', () => {
  const stored = [
    { resourceName: '课堂练习', resourceId: 7, bizType: 2, filePath: '' },
    { resourceName: '通知', filePath: '/files/todo/1_通知.PDF', fileSize: '2048', fileSuffix: '.PDF', resourceId: 8, bizType: 1 },
  ]
  // Reading keeps the stored order, so the file is still at index 1; writing is what moves it
  // first.
  const entries = readAttachments(stored)
  expect(entries[1]).toMatchObject({ sizeUnit: '2.00 KB', iconName: 'file-icon-pdf' })
  expect(readAttachments(null)).toEqual([])
  // Four entries go in and two come out: the loading and the failed copy are dropped.
  expect(writeAttachments([...entries, { ...entries[1]!, state: 'loading' }, { ...entries[1]!, state: 'error' }])).toEqual([
    { resourceName: '通知', filePath: '/files/todo/1_通知.PDF', fileSize: '2048', fileSuffix: '.PDF', coverPath: '', resourceId: 8, bizType: 1 },
    { resourceId: 7, bizType: 2 },
  ])
})
