/*
 * Pins down how `useInfiniteList` copes with repeated asks, changed parameters, failures,
 * refreshes and rows that move between pages. Apart from the test with a failing page, the tests
 * hold requests open with `slowService` and release each answer by the index of its call, which
 * fixes the order of events. Taking a row out of `stored` plays a deletion on the service's side.
 */
import { flushPromises } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { reactive } from 'vue'
import { type PageRequest, useInfiniteList } from './useInfiniteList'
import { usePager } from './usePager'

interface Row { id: number }

/**
 * Makes pages of 10, 10 and 5, so the last one is short.
 */
const rows = Array.from({ length: 25 }, (_, index): Row => ({ id: index + 1 }))

beforeEach(() => { setActivePinia(createPinia()) })

/** Answers when it is told to, as a slow service does, with ten rows at most. */
function slowService() {
  const answers: (() => void)[] = []
  const stored = [...rows]
  const request = vi.fn<PageRequest<Row>>(({ pageNum }) => new Promise((resolve) => {
    // The rows are cut out when the answer is given, not when it is asked for, so a row deleted in
    // between is missing from it.
    answers.push(() => resolve({ code: 0, data: { records: stored.slice((pageNum - 1) * 10, pageNum * 10), total: stored.length } }))
  }))
  // Flushing lets the list take in the answer, and send its next request if it reads on, before
  // the test continues.
  return { request, stored, answer: (call: number) => { answers[call]!(); return flushPromises() } }
}

it('loads every row once, however often the end of the list asks', async () => {
  const { request, answer } = slowService()
  const { dataLists, noMore, infiniteDisable, handleInfiniteLoad } = useInfiniteList(request, usePager())
  // Zero rows already reach the pager's starting total, so `noMore` is true; loading must stay
  // enabled all the same, or the first page would never come.
  expect([noMore.value, infiniteDisable.value]).toEqual([true, false])
  for (let page = 0; page < 4; page++) {
    void handleInfiniteLoad()
    // Comes while the first ask is pending and has to be ignored. In the fourth round both are,
    // since all 25 rows are there.
    void handleInfiniteLoad()
    if (page < 3) await answer(page)
  }
  expect(request).toHaveBeenCalledTimes(3)
  expect(dataLists.value).toEqual(rows)
  expect([noMore.value, infiniteDisable.value]).toEqual([true, true])
})

it('begins anew with other parameters, and drops the answer to the old ones', async () => {
  const { request, answer } = slowService()
  const params = reactive({ bizType: 1 })
  const { dataLists, infiniteLoading, handleInfiniteLoad } = useInfiniteList(request, usePager(), params)
  void handleInfiniteLoad()
  params.bizType = 2
  // The watcher on the parameters runs in this flush and sends the second request.
  await flushPromises()
  // The answer to the old parameters may neither fill the list nor end the loading state, which
  // now belongs to the new request.
  await answer(0)
  expect([dataLists.value, infiniteLoading.value]).toEqual([[], true])
  await answer(1)
  expect(request.mock.lastCall).toEqual([{ pageNum: 1, pageSize: 10, bizType: 2 }])
  expect(dataLists.value).toEqual(rows.slice(0, 10))
})

it('keeps what it has when a page fails, and tries that page again', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const request = vi.fn<PageRequest<Row>>()
    .mockResolvedValueOnce({ code: 0, data: { records: [{ id: 1 }], total: 11 } })
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce({ code: 0, data: { records: [{ id: 2 }], total: 11 } })
  const { dataLists, hasFailed, handleInfiniteLoad } = useInfiniteList(request, usePager())
  for (const isFailure of [false, true, false]) {
    await handleInfiniteLoad()
    expect(hasFailed.value).toBe(isFailure)
  }
  expect(dataLists.value).toEqual([{ id: 1 }, { id: 2 }])
  // A failure doesn't move the pager on, so page 2 is asked for twice.
  expect(request.mock.calls.map(([{ pageNum }]) => pageNum)).toEqual([1, 2, 2])
})

it('loads anew page by page what is shown, with the page that was on its way, and keeps the rows until all has come', async () => {
  const { request, stored, answer } = slowService()
  const { dataLists, handleInfiniteLoad, refresh } = useInfiniteList(request, usePager())
  for (const page of [0, 1]) {
    void handleInfiniteLoad()
    await answer(page)
  }
  // Asks for page 3 and leaves it open as call 2, so the refresh has to cover three pages.
  void handleInfiniteLoad()
  stored.splice(4, 1)
  void refresh()
  void handleInfiniteLoad()
  // Call 2 is the page that the refresh made void; calls 3 and 4 are the first two pages read
  // anew. The old rows, with the deleted row 5 among them, still show until call 5 completes the
  // set.
  for (const call of [2, 3, 4]) await answer(call)
  expect(dataLists.value).toEqual(rows.slice(0, 20))
  await answer(5)
  expect(request.mock.calls.slice(3).map(([{ pageNum, pageSize }]) => [pageNum, pageSize])).toEqual([[1, 10], [2, 10], [3, 10]])
  expect(dataLists.value).toEqual(stored)
})

it('leaves out no row that has moved up into a page that was read, and takes none twice', async () => {
  const { request, stored, answer } = slowService()
  const { dataLists, handleInfiniteLoad } = useInfiniteList(request, usePager())
  void handleInfiniteLoad()
  await answer(0)
  stored.splice(4, 1)
  void handleInfiniteLoad()
  // Row 11 has moved up into page 1. Call 1, for page 2, reports a total of 24 instead of 25, so
  // the list starts over and reads pages 1 and 2 as calls 2 and 3.
  for (const call of [1, 2, 3]) await answer(call)
  expect(dataLists.value).toEqual(stored.slice(0, 20))
})

it('keeps the rows when they cannot be loaded anew, and tries that again', async () => {
  const { request, answer } = slowService()
  const { dataLists, hasFailed, handleInfiniteLoad, refresh } = useInfiniteList(request, usePager())
  void handleInfiniteLoad()
  await answer(0)
  // Fails one request, that of the refresh; later ones go to the slow service again.
  request.mockRejectedValueOnce(new Error('no line'))
  await refresh()
  expect([dataLists.value.length, hasFailed.value]).toEqual([10, true])
  // After a failed refresh the next load repeats it from page 1 instead of going on to page 2.
  void handleInfiniteLoad()
  // Index 1 although it is the third request: the rejected one never put an entry into `answers`.
  await answer(1)
  expect(request.mock.lastCall).toEqual([{ pageNum: 1, pageSize: 10 }])
  expect([dataLists.value.length, hasFailed.value]).toEqual([10, false])
})
