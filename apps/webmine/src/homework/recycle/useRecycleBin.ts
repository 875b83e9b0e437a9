/*
 * Holds the state of the recycle bin: the paged rows, their order, the ticked ones and the
 * restores under way. Pages from the service go through `usePagedList` and the local sort into
 * `resources`, which the selection works on. A restore marks its ids, asks the service, announces
 * the change and takes the rows out of the selection and the list.
 */
import { logFailure } from '@teaching/failure-log'
import { computed, onScopeDispose, ref } from 'vue'
import { usePagedList } from '../../lists/usePagedList'
import { useSelection } from '../../resources/list/useSelection'
import { eventBus } from '../../shell/eventBus'
import { useI18n } from '../../shell/locale/LocaleManager'
import { useToast } from '../../ui/useToast'
import { recycleList, type RecycledResource, restore } from './recycleApi'

export type RecycleSort = 'name' | 'remainingDays'

/** What the teacher has deleted, and the ways to get it back. */
export function useRecycleBin() {
  const { t } = useI18n('sideMenu.recycleBin.forceDeleteFileModal')
  const sortType = ref<RecycleSort | ''>('')
  const sort = ref<'asc' | 'desc' | ''>('')

  const list = usePagedList<RecycledResource>({
    // The size follows the sort state, so a page number covers other rows once a sort is on: page
    // 2 begins at row 21 without one and at row 16 with one.
    pageSize: () => (sortType.value ? 15 : 20),
    async fetchPage(pageNum, signal, pageSize) {
      const { data } = await recycleList(pageSize, pageNum, signal)
      // Missing `data` is passed on as it is; a page without `list` becomes one with no rows.
      return data && { ...data, records: data.list ?? [] }
    },
  })
  /** The service knows no order but its own: the rows that are here are sorted here. */
  const resources = computed(() => {
    if (!sortType.value) return list.rows.value
    const direction = sort.value === 'desc' ? -1 : 1
    // With `numeric`, a name ending in 2 comes before the same name ending in 10.
    const compare = sortType.value === 'name'
      ? (one: RecycledResource, other: RecycledResource) => one.resourceName.localeCompare(other.resourceName, 'zh-CN', { numeric: true })
      : (one: RecycledResource, other: RecycledResource) => one.remainingDays - other.remainingDays
    // `toSorted` makes a copy, so the list itself keeps the order of the service.
    return list.rows.value.toSorted((one, other) => direction * compare(one, other))
  })
  const { checkedList, checkedResources, selectResource: select, selectAll } = useSelection(resources)
  /** Their ids: meanwhile others can follow them. */
  const beingRestored = ref<string[]>([])

  // Another window may delete something while this one is open.
  const refresh = () => void list.refresh()
  eventBus.on('drive.changedElsewhere', refresh)
  // Without this the handler would outlive the page and go on refreshing a list that nobody sees.
  onScopeDispose(() => eventBus.off('drive.changedElsewhere', refresh))

  async function removeResources(ids: string[]): Promise<void> {
    // The ticks go first, before the wait for the list, so a bulk restore can't pick up ids that
    // are leaving.
    checkedList.value = checkedList.value.filter((id) => !ids.includes(id))
    await list.remove(ids)
  }

  async function restoreAll(wanted: string[]): Promise<void> {
    // Lets a bulk restore start while a single row is on its way: with 1 under way, ticked 1 and 2
    // send only 2.
    const ids = wanted.filter((id) => !beingRestored.value.includes(id))
    if (!ids.length) return
    beingRestored.value.push(...ids)
    try {
      // Ids are text in here and go out as numbers where that loses nothing. '9007199254740993'
      // stays text, since as a number it would be rounded.
      await restore(ids.map((id) => (Number.isSafeInteger(Number(id)) ? Number(id) : id)))
      useToast().success(t('recoverySuccessMessage'))
      eventBus.emit('drive.changed', undefined)
      // Not awaited, so `isRestoring` ends with the restore and doesn't wait for the list.
      void removeResources(ids)
    } catch (error) {
      logFailure('restore resources', error)
      useToast().error(t('recoveryFailMessage'))
    } finally {
      // Frees only its own ids, on success and on failure, since another restore may still be
      // running.
      beingRestored.value = beingRestored.value.filter((id) => !ids.includes(id))
    }
  }

  return {
    ...list,
    resources,
    checkedList,
    checkedResources,
    isRestoring: computed(() => beingRestored.value.length > 0),
    sortType,
    sort,
    loadResources: list.load,
    /** Here a press ticks a row: there is nothing to open. */
    selectResource: (resource: RecycledResource) => select(resource, false),
    selectAllResource: selectAll,
    cancelChecked: () => { checkedList.value = [] },
    removeResources,
    restoreResource: ({ id }: RecycledResource) => restoreAll([String(id)]),
    bulkRestoreResource: () => restoreAll(checkedList.value),
    sortResources(type: RecycleSort, direction: 'asc' | 'desc'): void {
      sortType.value = type
      sort.value = direction
      // The page size depends on the sort type that was just set, so the rows have to be loaded
      // again.
      void list.load(true)
    },
  }
}
