/*
 * Checks teachers' drives through the resource store: one test takes a nested folder through
 * copying, deletion, restoring and sharing, the other pages through a seeded drive. The first is a
 * single sequence in which each step relies on what the earlier ones left behind.
 */
import { expect, it } from 'vitest'
import { World } from '../World.ts'
import { type Resource, resources, resourceTypes } from './resources.ts'

const names = (list: Resource[]) => list.map(({ name }) => name)

it('keeps folders whole when they are copied, moved, deleted, restored and shared', () => {
  const all = resources(new World('test'))
  const drive = all.driveOf(1003)
  const folder = drive.create({ name: 'Unit 1', type: resourceTypes.folder, isFolder: true })
  const inner = drive.create({ name: 'Songs', type: resourceTypes.folder, isFolder: true, parentId: folder.id })
  const song = drive.create({ name: 'Hello song', type: resourceTypes.audio, size: 100, parentId: inner.id })

  // A folder can't go into its own descendant, which would cut both off from the top.
  expect(drive.move([folder.id], inner.id)).toBe(false)
  const copy = drive.add(drive.treeOf(folder.id)!, 0, 'Unit 1 (copy)')
  expect(names(drive.inside([copy.id]))).toEqual(['Songs', 'Hello song'])
  // The song counts twice, 100 for the original and 100 for the copy, so this drive must start
  // with nothing stored.
  expect(drive.usedBytes).toBe(200)

  drive.delete([folder.id])
  expect(drive.get(song.id)).toBeUndefined()
  // Only the copy is left to match; the search goes below the top level and ignores case.
  expect(names(drive.list({ parentId: 0, search: 'song' }).records)).toEqual(['Songs', 'Hello song'])
  drive.restore([folder.id])
  expect(drive.get(song.id)?.parentId).toBe(inner.id)

  const share = all.shares.send(drive, 1002, [folder.id], 'For your class')
  // Deleting after sending shows that the receiver's copy doesn't depend on the sender keeping the
  // folder.
  drive.delete([folder.id])
  const [received] = all.shares.receive(share, all.driveOf(1002), 0)
  expect(names(all.driveOf(1002).inside([received!.id]))).toEqual(['Songs', 'Hello song'])
})

it('lists page by page, folders first and the latest change before others', () => {
  const drive = resources(new World('test')).driveOf(1001)
  const pages = [1, 2, 3].map((page) => drive.list({ parentId: 0, page, pageSize: 3 }))
  // Eight entries at three a page make three pages, the last with two.
  expect(pages.map(({ pages: count, total }) => [count, total])).toEqual([[3, 8], [3, 8], [3, 8]])
  expect(names(pages.flatMap(({ records }) => records))).toEqual([
    '三年级语文', '科学课', '班级管理', 'English Corner', '公开课素材', '家长会发言稿', '春天的校园', '课间音乐 小星星',
  ])
})
