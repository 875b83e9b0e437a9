/*
 * Feeds Base64 chunks to `receiveFileChunk` out of order and checks what comes out on the
 * `host.sentFile` event. The store, the event listener and the teacher signal are set up once for
 * both tests, so only the spy's calls are cleared between them.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { eventBus } from '../eventBus'
import { useUserInfoStore } from '../session/userInfoStore'
import { followTeacher } from '../session/teacherPresence'
import { expectFile, receiveFileChunk, type SentFile } from './receiveFile'

setActivePinia(createPinia())
followTeacher()

const sent = vi.fn<(file: SentFile) => void>()
eventBus.on('host.sentFile', sent)

beforeEach(() => { sent.mockClear() })

/** "水的循环" in three pieces, of which the last comes first. */
function send(fileId: string): void {
  // The 16 characters are cut at 6 and 11, off the groups of four, so `decodePieces` must carry
  // "55" and then "5b6" over to the next piece.
  const pieces = ['5rC055', 'qE5b6', 'q546v']
  for (const chunkIndex of [2, 0, 1]) {
    receiveFileChunk({ fileId, fileName: '板书.txt', chunkIndex, chunkData: pieces[chunkIndex]!, totalChunks: 3, parentId: '/教学资料', netDriveId: '7' })
  }
}

it('brings a file to the page that has asked for it, wherever the teacher is by then', async () => {
  location.hash = '#/cloudSpace/saveNetDrive?bizType=4'
  expectFile()
  location.hash = '#/cloudSpace/saveMyCloudDisk'
  send('board-1')
  const [{ file, ...place }] = sent.mock.calls[0]!
  expect(place).toMatchObject({ page: '#/cloudSpace/saveNetDrive?bizType=4', parentId: '/教学资料', netDriveId: '7' })
  expect([file.name, await file.text()]).toEqual(['板书.txt', '水的循环'])
})

it('gives the file of one teacher to no other, but waits for the first one of a slow host', () => {
  const session = useUserInfoStore()
  // Nobody is signed in at this point. The arrival of teacher 1001 must not abort this request,
  // while the change from 1001 to 1002 below must abort the next one, so the count stays at 1.
  expectFile()
  session.setUserInfo({ userId: 1001 })
  send('board-2')
  expect(sent).toHaveBeenCalledTimes(1)
  expectFile()
  session.setUserInfo({ userId: 1002 })
  send('board-3')
  expect(sent).toHaveBeenCalledTimes(1)
})
