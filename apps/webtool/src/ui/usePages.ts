import { painted } from '@teaching/painted'
import { computed, reactive, ref, shallowRef } from 'vue'

export interface Page<Row> {
  list: Row[]
  /** How many rows there are on all pages. */
  total: number
}

/**
 * A list that comes page by page, one request at a time. `PagedList` shows it and asks for the next page when its end
 * comes into view. What was asked for an earlier choice doesn't count once `restart` or `clear` has been called.
 * Where rows take long to draw, `firstRows` fill the screen, and the others of their page come once these are painted.
 */
export function usePages<Row>(
  load: (pageNumber: number) => Promise<Page<Row>>,
  { idOf = (row) => row, firstRows = Infinity }: { idOf?: (row: Row) => unknown; firstRows?: number } = {},
) {
  const rows = shallowRef<Row[]>([])
  /** Nothing while it isn't known. */
  const total = ref<number>()
  const isLoading = ref(false)
  /** The teacher has been told; the list offers another try. */
  const hasFailed = ref(false)
  /** Before the first choice there is nothing to say; after it, that there is nothing. */
  const state = ref<'new' | 'closed' | 'open'>('new')
  const hasMore = computed(() => state.value === 'open' && (total.value === undefined || rows.value.length < total.value))
  let pageNumber = 1
  let running: symbol | undefined

  async function loadNext(): Promise<void> {
    if (running || !hasMore.value) return
    const own = running = Symbol('page')
    isLoading.value = true
    hasFailed.value = false
    try {
      const page = await load(pageNumber)
      if (running === own && !rows.value.length && page.list.length > firstRows) {
        rows.value = page.list.slice(0, firstRows)
        await painted()
      }
      if (running !== own) return
      const known = new Set(rows.value.map(idOf))
      rows.value = [...rows.value, ...page.list.filter((row) => !known.has(idOf(row)))]
      // A service that counts more than it gives would be asked for ever.
      total.value = page.list.length ? page.total : rows.value.length
      pageNumber += 1
    } catch {
      if (running === own) hasFailed.value = true
    } finally {
      if (running === own) {
        running = undefined
        isLoading.value = false
      }
    }
  }

  /** Shows that there is nothing, without asking. */
  function clear(): void {
    rows.value = []
    total.value = undefined
    state.value = 'closed'
    hasFailed.value = false
    isLoading.value = false
    pageNumber = 1
    running = undefined
  }

  /**
   * Takes out a row that the service has deleted. All later rows have moved up, so the last page is read once more;
   * that needs an `idOf`.
   */
  function remove(id: unknown): void {
    rows.value = rows.value.filter((row) => idOf(row) !== id)
    if (total.value !== undefined) total.value -= 1
    pageNumber = Math.max(1, pageNumber - 1)
    isLoading.value = false
    running = undefined
  }

  /** Begins with the first page again. */
  function restart(): Promise<void> {
    clear()
    state.value = 'open'
    return loadNext()
  }

  const isEmpty = computed(() => state.value !== 'new' && !rows.value.length && !isLoading.value && !hasFailed.value)
  return reactive({ rows, total, isLoading, hasFailed, hasMore, isEmpty, loadNext, remove, clear, restart })
}

export type Pages<Row> = ReturnType<typeof usePages<Row>>
