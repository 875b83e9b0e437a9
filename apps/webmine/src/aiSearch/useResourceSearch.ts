import { computed, ref } from 'vue'
import { useI18n } from '../shell/locale/LocaleManager'
import { useLoaded } from '../shell/http/useLoaded'
import { type AiResourceRow, getResourcePage, getResourceTypeList, type ResourceTypeTab } from './searchApi'

const allTypes = '-1'
const pageSize = 12

/** Published resources for a search text: one page of one type at a time. */
export function useResourceSearch(text: () => string) {
  const { t } = useI18n('aiSearch.tabs')
  const { data: found, state: tabsState, reload: loadTypes } = useLoaded('load the types of resources', async () =>
    (await getResourceTypeList(text())).data ?? [], [] as ResourceTypeTab[])
  const tabs = computed(() => [{ dictCode: allTypes, dictName: t('all'), id: -1, ext1: '' }, ...found.value])
  const chosenType = ref(allTypes)
  /** The page asked for last. */
  const page = ref(1)

  const { data: result, state, reload } = useLoaded('search the resources', async () => {
    const resourceType = chosenType.value === allTypes ? undefined : chosenType.value
    const pageNum = page.value
    const { data } = await getResourcePage({ search: text(), resourceType, pageNum, pageSize })
    const rows = data?.records ?? []
    return { rows, total: data?.total ?? 0, current: data?.current ?? pageNum, hasNothing: !rows.length && !resourceType }
  }, { rows: [] as AiResourceRow[], total: 0, current: 1, hasNothing: false })

  function loadPage(pageNum = 1): Promise<void> {
    page.value = pageNum
    // Tabs that haven't come are asked for again with whatever the teacher does next.
    if (tabsState.value === 'failed') void loadTypes()
    return reload()
  }

  return {
    tabs,
    chosenType,
    page,
    pageSize,
    result,
    state,
    loadPage,
    chooseType(code: string): void {
      chosenType.value = code
      void loadPage()
    },
    /** After a search without any result the types are those of the new text. */
    search(): void {
      if (result.value.hasNothing) {
        chosenType.value = allTypes
        void loadTypes()
      }
      void loadPage()
    },
  }
}
