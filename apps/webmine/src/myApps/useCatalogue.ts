import { logFailure } from '@teaching/failure-log'
import { ref } from 'vue'
import { AppCategory, getApplyList } from '../apps/appApi'
import { type ListedApp, listApps } from '../apps/appStates'

const pageSize = 25

export type CategoryChoice = AppCategory | 'all'

/** The apps to choose from, page by page, within a category and a search. */
export function useCatalogue() {
  const apps = ref<ListedApp[]>([])
  const category = ref<CategoryChoice>('all')
  const searchQuery = ref('')
  const isLoadingMore = ref(false)
  const hasMore = ref(true)
  const hasFailed = ref(false)
  /** A page without anything to show ends the list until another is asked for. */
  const isStopped = ref(false)
  /** The apps shown are those of the choice before; the new ones are on their way. */
  const isOutdated = ref(false)
  let lastPage = 0

  /** Another category or search makes the answer void that is still on its way. */
  let round = 0

  const ask = (pageNum: number) => getApplyList({
    pageNum,
    pageSize,
    theirType: category.value === 'all' ? undefined : category.value,
    search: searchQuery.value || undefined,
  })

  async function loadNext(): Promise<void> {
    if (isLoadingMore.value || !hasMore.value || isStopped.value) return
    const own = round
    isLoadingMore.value = true
    hasFailed.value = false
    try {
      const { data } = await ask(lastPage + 1)
      if (own !== round) return
      const found = listApps(data?.records ?? [])
      // An app that comes twice keeps its place.
      const known = lastPage === 0 ? [] : apps.value
      apps.value = [...new Map([...known, ...found].map((app) => [app.id, app])).values()]
      lastPage++
      isOutdated.value = false
      hasMore.value = apps.value.length < (data?.total ?? 0)
      isStopped.value = found.length === 0
    } catch (error) {
      logFailure('load the catalogue of apps', error)
      if (own !== round) return
      hasFailed.value = true
      if (isOutdated.value) apps.value = []
      isOutdated.value = false
    } finally {
      if (own === round) isLoadingMore.value = false
    }
  }

  /** Loads the list from its first page. */
  function reload(): Promise<void> {
    round++
    lastPage = 0
    isOutdated.value = true
    isLoadingMore.value = false
    hasMore.value = true
    isStopped.value = false
    return loadNext()
  }

  function chooseCategory(choice: CategoryChoice): Promise<void> {
    category.value = choice
    return reload()
  }

  /** A website just added stands at the very end of its category. */
  async function showWebsite(name: string, address: string): Promise<void> {
    if (category.value !== AppCategory.CommonWebsite) return chooseCategory(AppCategory.CommonWebsite)
    const own = round
    try {
      const pages = (await ask(1)).data?.pages ?? 1
      const { data } = await ask(pages)
      const added = listApps(data?.records ?? []).find(({ applyName, skipPath }) => applyName === name && skipPath === address)
      if (added && own === round && !apps.value.some(({ id }) => id === added.id)) apps.value.push(added)
    } catch (error) {
      logFailure('find the new website', error)
    }
  }

  /** All behind it move up, so the last page holds an app that hasn't been seen yet. */
  function remove(id: string): void {
    apps.value = apps.value.filter((app) => app.id !== id)
    lastPage = Math.max(0, lastPage - 1)
    hasMore.value = true
  }

  function change(id: string, news: Partial<ListedApp>): void {
    const app = apps.value.find((known) => known.id === id)
    if (app) Object.assign(app, news)
  }

  return { apps, category, searchQuery, isLoadingMore, hasMore, hasFailed, isStopped, isOutdated, loadNext, reload, chooseCategory, showWebsite, remove, change }
}
