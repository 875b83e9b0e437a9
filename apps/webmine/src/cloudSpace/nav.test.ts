/*
 * Checks which side entry is marked for a route, in browsing and in saving, including the
 * fallbacks for unknown or absent queries. The two tables stay apart because the same code means
 * different drives in each.
 */
import { expect, it } from 'vitest'
import { entryOf } from './browseNav'
import { saveEntryOf } from './saveNav'

// 'toString' is a name that plain objects inherit, so it must not pass for a file type.
it.each([
  ['cloudSpace.velmoCloudDrive', { type: 'ppt' }, 'ppt'],
  ['cloudSpace.velmoCloudDrive', { type: 'toString' }, 'all-files'],
  ['cloudSpace.velmoCloudDrive', {}, 'all-files'],
  ['cloudSpace.netDrive', { bizType: '4' }, '10005'],
  ['cloudSpace.netDrive', { bizType: '3' }, '10006'],
  ['cloudSpace.netDrive', { bizType: '9' }, '10007'],
  ['cloudSpace.saveNetDriveInfo', {}, undefined],
])('marks the entry of %s %j', (name, query, entry) => {
  expect(entryOf({ name, query })).toBe(entry)
})

it.each([
  ['cloudSpace.saveMyCloudDisk', {}, '10007'],
  ['cloudSpace.saveNetDrive', { bizType: '4' }, '10008'],
  ['cloudSpace.saveNetDrive', { bizType: '3' }, '10009'],
  ['cloudSpace.saveNetDrive', {}, '10010'],
])('marks the target of %s %j while saving', (name, query, entry) => {
  expect(saveEntryOf({ name, query })).toBe(entry)
})
