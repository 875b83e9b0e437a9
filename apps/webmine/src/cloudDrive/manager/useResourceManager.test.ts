/*
 * Runs the real resource manager against a small server in memory, which takes the place of
 * axios's adapter. `stored` is what the server holds, and tests change it directly to play
 * deletions and imports from elsewhere. `asked` and `bodies` record the requests in order. Most
 * expectations compare the manager's rows with `stored`, so that a skipped, repeated or misplaced
 * row shows.
 */
import type { InternalAxiosRequestConfig } from 'axios'
import { createPinia, setActivePinia } from 'pinia'
import { effectScope } from 'vue'
import { beforeEach, expect, it, vi } from 'vitest'
import { httpClient } from '../../shell/http'
import type { ResourceRecord } from '../../resources/ResourceRecord'
import { useUserInfoStore } from '../../shell/session/userInfoStore'
import { useResourceManager } from './useResourceManager'

/**
 * Folder 7 lies in 5, and 5 at the top, whose id is '0'.
 */
const parents: Record<string, string> = { 7: '5', 5: '0' }
let stored: ResourceRecord[]
let asked: string[]
let bodies: unknown[]

// An address that ends in a known folder's id gets that folder. Other requests, deletions and
// renames included, get a page of `stored` and change nothing there. Being async, a throw in here
// becomes a failed request.
httpClient.service.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
  asked.push(config.url!)
  bodies.push(JSON.parse(String(config.data ?? '{}')))
  const id = config.url!.split('/').at(-1)!
  const { pageNum = 1, pageSize = 30 } = JSON.parse(String(config.data ?? '{}')) as Record<string, number>
  const data = id in parents
    ? { id: Number(id), resourceName: `Folder ${id}`, parentId: parents[id] }
    : { records: stored.slice((pageNum - 1) * pageSize, pageNum * pageSize), total: stored.length, pages: Math.ceil(stored.length / pageSize) }
  return { data: { code: 0, state: '1', data }, status: 200, statusText: '', headers: {}, config }
}

const file = (id: number): ResourceRecord => ({ id: String(id), parentId: '', resourceName: '', fileSize: 1, folder: '0', resourceType: 1, quoteType: 7 })
/**
 * The scope owns the manager's watchers, as a component would.
 */
const open = () => effectScope().run(useResourceManager)!

beforeEach(() => {
  setActivePinia(createPinia())
  stored = Array.from({ length: 100 }, (_, id) => file(id))
  asked = []
  bodies = []
})

// Two pages of 30 are loaded and deleted, which leaves 40 of 100 rows; the manager has to fetch
// these by itself.
it('fills up after everything loaded was deleted, and repeats no row that an import has pushed on', async () => {
  const manager = open()
  await manager.loadResources(true)
  await manager.loadResources()
  manager.selectAll()
  const gone = manager.checkedList.value
  expect(gone).toHaveLength(60)
  // The server forgets the rows first, since the adapter doesn't carry out the deletion.
  stored = stored.filter(({ id }) => !gone.includes(id))
  await manager.removeResources(gone)
  expect(manager.resources.value).toHaveLength(40)
  expect(manager.isAllLoad.value).toBe(true)

  await manager.loadResources(true)
  // The import moves the row at index 29 to 30, where the second page begins. That row is loaded
  // already and must not appear twice: 31 rows and 10 new ones make 41.
  stored.unshift(file(200))
  manager.insertResource(file(200), 0)
  await manager.loadResources()
  expect(manager.resources.value.map(({ id }) => id)).toEqual(stored.map(({ id }) => id))
})

it('shows a new row once when a page has brought it before its own reply', async () => {
  const manager = open()
  stored = stored.slice(0, 3)
  await manager.loadResources(true)
  // Row 2 came with the page, so inserting it moves it to the front and leaves the total at 3.
  manager.insertResource(file(2), 0)
  expect(manager.resources.value.map(({ id }) => id)).toEqual(['2', '0', '1'])
  expect(manager.resourcePageInfo.value.total).toBe(3)
})

it('misses no row when others are deleted between two pages', async () => {
  const manager = open()
  await manager.loadResources(true)
  await manager.loadResources()
  // With two rows gone from the front, a third page of 30 begins at what was index 62. Rows 60 and
  // 61 have slipped into the second page, and have to be there in the end all the same.
  const gone = stored.splice(0, 2).map(({ id }) => id)
  await manager.loadResources()
  await manager.loadResources()
  await manager.removeResources(gone)
  expect(manager.resources.value.map(({ id }) => id)).toEqual(stored.map(({ id }) => id))
})

it('keeps what is loaded, and what comes meanwhile, when the drive has changed elsewhere', async () => {
  const manager = open()
  await manager.loadResources(true)
  await manager.loadResources()
  manager.checkedList.value = ['4', '5']
  // Row 5 vanishes while it is checked, so just '4' may stay checked after the refresh.
  stored.splice(5, 1)
  const refreshing = manager.refreshResources()
  // Arrives while the refresh is under way. The new row and 59 of the old ones make up the 60
  // expected.
  stored.unshift(file(200))
  manager.insertResource(file(200), 0)
  await refreshing
  expect(manager.resources.value.map(({ id }) => id)).toEqual(stored.slice(0, 60).map(({ id }) => id))
  expect(manager.checkedList.value).toEqual(['4'])
  await manager.loadResources()
  await manager.loadResources()
  expect(manager.resources.value.map(({ id }) => id)).toEqual(stored.map(({ id }) => id))
})

it('narrows the list by no course or grade, and sends a name that has stayed the same, too', async () => {
  const manager = open()
  await manager.loadResources(true)
  await manager.renameResource({ ...file(1), resourceName: '科学课' }, '科学课')
  // The whole list is compared: one request for the page and one for the rename, which carries
  // nothing but id and name.
  expect(bodies).toEqual([expect.objectContaining({ courseId: '', gradeId: '' }), { id: '1', resourceName: '科学课' }])
})

it('finds the way to a folder up to the top, and no further', async () => {
  const manager = open()
  await manager.restoreBreadcrumbs('7')
  expect(manager.breadcrumbs.value.map(({ resourceId }) => resourceId)).toEqual(['5', '7'])
  // One request for 7 and one for 5; the parent '0' ends the walk without being asked for.
  expect(asked).toHaveLength(2)
})

it('goes on where it had failed once the same teacher has a new session', async () => {
  const { setSession } = useUserInfoStore()
  const signIn = (token: string) => setSession({ token, oldSystemToken: token, userInfo: { userId: 1 } })
  signIn('first')
  const manager = open()
  const all = stored
  // The first round fails on the first page, the second on the page after it.
  for (const length of [30, 60]) {
    // Without `stored` the adapter throws, which the manager sees as a failed request.
    stored = undefined as never
    await manager.loadResources(length === 30)
    expect(manager.hasFailed.value).toBe(true)
    stored = all
    // A new token for the same user is all that happens here: the missing page has to come without
    // another call to `loadResources`.
    signIn(`after ${length}`)
    await vi.waitFor(() => expect(manager.resources.value).toHaveLength(length))
  }
})
