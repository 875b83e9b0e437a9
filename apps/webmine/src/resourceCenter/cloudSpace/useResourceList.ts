/*
 * Holds the paged rows of the open folder, their selection and the id of the resource being named.
 * The store's filter decides what is fetched, so a change is written there first and the list is
 * then loaded from its start. Creating, renaming and removing are carried over into the rows and
 * announced as `drive.changed`.
 */
import { ref } from 'vue'
import { useSelection } from '../../resources/list/useSelection'
import { type ListPage, usePagedList } from '../../lists/usePagedList'
import { eventBus } from '../../shell/eventBus'
import { useI18n } from '../../shell/locale/LocaleManager'
import { getUserResourceList } from '../../shell/services/resources'
import { addPlatformResources, updateBook, updateResourceName } from '../myResourceApi'
import { type PersonalResource, PersonalResourceType } from './personalResource'
import { type PersonalFilter, useResourceStore } from './resourceStore'

const pageSize = 15
/** The channel "PC" of new resources. */
const uploadChannel = 2

/** What lies in the open folder of the personal cloud space, and what is done to it. */
export function useResourceList() {
  const store = useResourceStore()
  const list = usePagedList<PersonalResource>({ pageSize, fetchPage })
  const { rows: resources } = list
  const selection = useSelection(resources)
  const { checkedList } = selection
  /** The resource that gets a name. */
  const renamedId = ref('')

  async function fetchPage(pageNum: number, signal: AbortSignal) {
    // The store's `searchValue` is called `search` in the request; the other fields keep their
    // names. The filter is read anew for each page.
    const { searchValue: search, ...filter } = store.resourceFilter
    return (await getUserResourceList<ListPage<PersonalResource>>({ ...filter, search, pageNum, pageSize }, { signal })).data
  }

  function loadResources(reset = false): Promise<void> {
    // Checked ids and the id being named belong to the old rows, so a reset forgets them; loading
    // a further page keeps them.
    if (reset) {
      checkedList.value = []
      renamedId.value = ''
    }
    return list.load(reset)
  }

  // The order matters: `fetchPage` reads the filter from the store, so loading first would ask
  // with the old one.
  function changeFilter(change: Partial<PersonalFilter>): Promise<void> {
    store.setResourceFilter(change)
    return loadResources(true)
  }

  function insertResource(resource: PersonalResource): void {
    list.insert(resource, 0)
    eventBus.emit('drive.changed', undefined)
  }

  /** The new folder stands first, ready to be given its name. */
  async function createFolder(): Promise<void> {
    // At the top `parentId` is '', and `Number('')` gives the 0 that the request expects there.
    // The text itself is kept for the comparison after the request.
    const { parentId } = store.resourceFilter
    const { data } = await addPlatformResources<PersonalResource>({
      resourceName: useI18n().t('resource.middleLayout.createNewFolder'),
      uploadChannel,
      isFolder: 1,
      parentId: Number(parentId),
      resourceType: PersonalResourceType.SHARE,
    })
    // The teacher may have opened another folder while the request ran; the new row would then
    // stand in the wrong list.
    if (!data || store.resourceFilter.parentId !== parentId) return
    const id = String(data.id)
    // The reply's numeric fields become text for the row: an `isFolder` of 1 ends up as `folder:
    // '1'`.
    insertResource({ ...data, id, folder: String(data.isFolder) })
    selection.selectNew(id)
    renamedId.value = id
  }

  async function updateResource({ id, resourceType }: PersonalResource, resourceName: string): Promise<void> {
    if (!resourceName) return
    // The type may arrive as text, hence `Number`: "2" and "4" rename a book, "3" a plain
    // resource.
    const isBook = [PersonalResourceType.TEST_PAPER, PersonalResourceType.HOMEWORK].includes(Number(resourceType))
    if (isBook) await updateBook({ id: Number(id), bookName: resourceName })
    else await updateResourceName({ id: Number(id), resourceName })
    // Reached only once the request has succeeded; if it rejects, the row keeps its old name and
    // no event is sent.
    list.change(id, { resourceName })
    eventBus.emit('drive.changed', { renamed: { id: String(id), name: resourceName } })
  }

  async function removeResources(ids: string[]): Promise<void> {
    // The ids leave the selection before their rows go, so no later action on the selection can
    // reach them.
    checkedList.value = checkedList.value.filter((id) => !ids.includes(id))
    eventBus.emit('drive.changed', { deletedIds: ids })
    await list.remove(ids)
  }

  return { ...list, ...selection, resources, renamedId, loadResources, changeFilter, insertResource, createFolder, updateResource, removeResources }
}

export type ResourceListModel = ReturnType<typeof useResourceList>
