/*
 * Drives usePages with loaders whose answers the tests control, and reads its state between the
 * steps.
 */
import { expect, it, vi } from 'vitest'
import { type Page, usePages } from './usePages'

// A slow paint keeps the state with only the first rows long enough for waitUntil to see it.
vi.mock('@teaching/painted', () => ({ painted: () => new Promise((resolve) => { setTimeout(resolve, 100) }) }))

const page = (list: number[], total = 5): Page<number> => ({ list, total })

it('asks for one page at a time until all are there, and tries a failed one again', async () => {
  const asked: number[] = []
  // The undefined entry makes the loader reject, here for the first request of page 2.
  const answers = [page([1, 2]), undefined, page([3, 4]), page([5])]
  const pages = usePages(async (pageNumber) => {
    asked.push(pageNumber)
    return answers.shift() ?? Promise.reject(new Error('refused'))
  })
  expect(pages.isEmpty).toBe(false)
  // The restart marks its request as running before it first waits, so the second call returns
  // without asking.
  await Promise.all([pages.restart(), pages.loadNext()])
  await pages.loadNext()
  expect(pages.hasFailed).toBe(true)
  // Two rounds bring pages 2 and 3; then five rows equal the total, and the other two ask nothing.
  for (let round = 0; round < 4; round++) await pages.loadNext()
  expect(asked).toEqual([1, 2, 2, 3])
  expect(pages.rows).toEqual([1, 2, 3, 4, 5])
})

it('drops what an earlier choice still brings, and ends where a service counts too much', async () => {
  const answer: ((value: Page<number>) => void)[] = []
  const pages = usePages<number>(() => new Promise((resolve) => { answer.push(resolve) }))
  const early = pages.restart()
  const late = pages.restart()
  // The later request is answered first. Its empty list sets the total to 0 despite the 5 it
  // reports, which ends the list.
  answer[1]!(page([]))
  answer[0]!(page([1]))
  await Promise.all([early, late])
  expect(pages).toMatchObject({ rows: [], isEmpty: true, hasMore: false, isLoading: false })
})

it('shows what fills the screen first, and asks for no further page before the others are there', async () => {
  const load = vi.fn(async () => page([1, 2, 3]))
  const pages = usePages(load, { firstRows: 2 })
  const restarted = pages.restart()
  await vi.waitUntil(() => pages.rows.length)
  expect(pages.rows).toEqual([1, 2])
  // Three rows of five leave more to ask for, so only the request still running holds this call
  // back.
  await Promise.all([pages.loadNext(), restarted])
  expect(pages.rows).toEqual([1, 2, 3])
  expect(load).toHaveBeenCalledOnce()
})
