import { computed, ref } from 'vue'

const firstPage = 1
const standardSize = 10

/** Where a list stands that loads page by page. */
export function usePager() {
  /** The next page to load. */
  const page = ref(firstPage)
  const pageSize = ref(standardSize)
  /** How many records the service has. */
  const total = ref(0)

  return {
    page,
    pageSize,
    total,
    totalPages: computed(() => Math.ceil(total.value / pageSize.value)),
    handleIncrement(step?: number) {
      page.value += step || 1
    },
    handleReset() {
      page.value = firstPage
      pageSize.value = standardSize
      total.value = 0
    },
    setTotal(count: number) {
      total.value = count
    },
    setPageSize(size: number) {
      pageSize.value = size
    },
    setPage(number: number) {
      page.value = number
    },
  }
}

export type Pager = ReturnType<typeof usePager>
