import { logFailure } from '@teaching/failure-log'
import { computed, onScopeDispose, ref, type ShallowRef, shallowRef } from 'vue'
import { retryWithSession } from '../shell/session/retryWithSession'

export interface ListPage<Row> {
  records: Row[]
  pages: number
  total: number
}

export interface PageInfo {
  pageSize: number
  /** The next page to load. */
  pageIndex: number
  /** What the service said last. */
  pages: number
  total: number
}

interface PagedListOptions<Row> {
  /** As a function it is asked whenever the list starts over. */
  pageSize: number | (() => number)
  /** The service's page, counted from 1. */
  fetchPage: (pageNum: number, signal: AbortSignal, pageSize: number) => Promise<ListPage<Row> | undefined>
}

/**
 * A long list that is loaded page by page, while rows come and go. Where they are only read, `useInfiniteList`
 * does with less.
 */
export function usePagedList<Row extends { id: number | string }>({ pageSize, fetchPage }: PagedListOptions<Row>) {
  const emptyPage: ListPage<Row> = { records: [], pages: 0, total: 0 }
  const startPage = (): PageInfo => ({ pageSize: typeof pageSize === 'function' ? pageSize() : pageSize, pageIndex: 1, pages: 0, total: 0 })
  const isLoading = ref(false)
  /** The list starts over; nothing of it is there yet. */
  const isFirstLoading = ref(false)
  const hasFailed = ref(false)
  const rows: ShallowRef<Row[]> = shallowRef([])
  const pageInfo = shallowRef(startPage())
  const isAllLoad = computed(() => pageInfo.value.pages > 0 && pageInfo.value.pageIndex > pageInfo.value.pages)

  /** Only the latest request counts: it breaks off the one before. */
  let running: AbortController | undefined
  onScopeDispose(() => running?.abort())

  async function run(work: (signal: AbortSignal) => Promise<void>): Promise<void> {
    running?.abort()
    const own = new AbortController()
    running = own
    isLoading.value = true
    hasFailed.value = false
    try {
      await work(own.signal)
    } catch (error) {
      if (own.signal.aborted) return
      logFailure('load a list', error)
      hasFailed.value = true
    }
    if (own.signal.aborted) return
    isLoading.value = false
    isFirstLoading.value = false
  }

  /**
   * Rows move between pages when others come or go. A page may bring some that are there already; and when there
   * are fewer rows than before, some have moved up into pages that were read: these are read again.
   */
  async function readNextPage(signal: AbortSignal): Promise<void> {
    const { pageIndex, pageSize: size, total: totalBefore } = pageInfo.value
    const { records, pages, total } = await fetchPage(pageIndex, signal, size) ?? emptyPage
    signal.throwIfAborted()
    const missing = pageIndex > 1 ? totalBefore - total : 0
    if (missing > 0) {
      pageInfo.value = { pageSize: size, pages, total, pageIndex: Math.max(1, pageIndex - Math.ceil(missing / size)) }
      return
    }
    const known = new Set(rows.value.map(({ id }) => String(id)))
    const added = records.filter(({ id }) => !known.has(String(id)))
    if (added.length) rows.value = [...rows.value, ...added]
    pageInfo.value = { pageSize: size, pages, total, pageIndex: pageIndex + 1 }
  }

  function readUpTo(page: number): Promise<void> {
    return run(async (signal) => {
      do await readNextPage(signal)
      while (pageInfo.value.pageIndex <= Math.min(page, pageInfo.value.pages))
    })
  }

  /** Loads the list anew, or its next page. */
  async function load(reset = false): Promise<void> {
    if (reset) {
      pageInfo.value = startPage()
      rows.value = []
      isFirstLoading.value = true
    } else if (isLoading.value || isAllLoad.value || !pageInfo.value.pages) {
      return
    }
    await readUpTo(pageInfo.value.pageIndex)
  }

  retryWithSession(hasFailed, () => load(!pageInfo.value.pages))

  /** Whether the service still begins the list like this: others may change it too. */
  async function isUpToDate(): Promise<boolean> {
    if (isLoading.value || hasFailed.value) return false
    const page = await fetchPage(1, new AbortController().signal, pageInfo.value.pageSize)
    if (page?.total !== pageInfo.value.total) return false
    return JSON.stringify(page.records) === JSON.stringify(rows.value.slice(0, page.records.length))
  }

  /** Reads again all that is loaded, and shows it once it is there: the teacher keeps the place. */
  async function refresh(): Promise<void> {
    await run(async (signal) => {
      const { pageIndex: firstMissing, pageSize: size } = pageInfo.value
      let before: Row[]
      let info: PageInfo
      let fresh: Map<string, Row>
      do {
        before = rows.value
        info = { pageSize: size, pageIndex: 1, pages: 0, total: 0 }
        fresh = new Map()
        do {
          const { records, pages, total } = await fetchPage(info.pageIndex, signal, size) ?? emptyPage
          signal.throwIfAborted()
          for (const row of records) fresh.set(String(row.id), row)
          info = { pageSize: size, pages, total, pageIndex: info.pageIndex + 1 }
        } while (info.pageIndex < firstMissing && info.pageIndex <= info.pages)
        // What has come or gone here meanwhile may be missing in there.
      } while (rows.value !== before)
      rows.value = [...fresh.values()]
      pageInfo.value = info
    })
    // Without an answer the rows stay, and the next page may still come.
    if (rows.value.length) hasFailed.value = false
  }

  function count(difference: number): void {
    const total = Math.max(0, pageInfo.value.total + difference)
    pageInfo.value = { ...pageInfo.value, total, pages: Math.ceil(total / pageInfo.value.pageSize) }
  }

  /** A page may have brought the row already: then it only takes its new place. */
  function insert(row: Row, index: number): void {
    const others = rows.value.filter(({ id }) => String(id) !== String(row.id))
    if (others.length === rows.value.length) count(1)
    rows.value = others.toSpliced(index, 0, row)
  }

  function change(id: Row['id'], changes: Partial<Row>): void {
    rows.value = rows.value.map((row) => (row.id === id ? { ...row, ...changes } : row))
  }

  /** Takes deleted rows out. On the service the rows behind them have moved up into pages that were read before. */
  async function remove(ids: string[]): Promise<void> {
    const wasAllLoaded = isAllLoad.value
    const gone = new Set(ids)
    rows.value = rows.value.filter(({ id }) => !gone.has(String(id)))
    count(-ids.length)
    if (wasAllLoaded) return
    const { pageIndex, pageSize: size } = pageInfo.value
    pageInfo.value = { ...pageInfo.value, pageIndex: Math.floor(rows.value.length / size) + 1 }
    await readUpTo(pageIndex - 1)
  }

  return { rows, pageInfo, isLoading, isFirstLoading, hasFailed, isAllLoad, load, isUpToDate, refresh, insert, change, remove }
}
