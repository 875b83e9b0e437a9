/*
 * Offers the actions that add something to the open folder. A folder is stored through the
 * service, then shown by a row built here, selected and opened for renaming through the manager.
 * The other three pass the folder's id on to the app that does the work.
 */
import dayjs from 'dayjs'
import { openCoursewareCreate, openTeachPlanTemplate, openVideoRecord } from '../../companionApps/openCompanionApp'
import { eventBus } from '../../shell/eventBus'
import { useI18n } from '../../shell/locale/LocaleManager'
import { addOrEditResource } from '../../shell/services/resources'
import { ResourceType } from '../../shell/services/resourceTypes'
import type { ResourceManager } from './useResourceManager'

/** Makes new resources in the open folder. All but folders are made in apps of their own. */
export function useResourceCreator({ resourceFilter, insertResource, selectNew, renamedId }: ResourceManager) {
  const { t } = useI18n()
  // A function, so that the folder is the one open at the press, not at setup.
  const uploadParams = () => ({ parentId: resourceFilter.value.parentId })

  /** The new folder stands first, ready to be given its name. */
  async function createFolder(): Promise<void> {
    // Kept from before the request, to compare with the folder open after it.
    const { parentId } = resourceFilter.value
    const resourceName = t('resource.createNewCourseGroup.testFolder')
    const { data } = await addOrEditResource({ resourceName, parentId, resourceType: ResourceType.SHARE_FOLDER, fileSize: '0' })
    eventBus.emit('drive.changed', undefined)
    // The teacher may have moved on meanwhile. The folder exists and the event has gone out, but
    // its row doesn't belong in this list.
    if (resourceFilter.value.parentId !== parentId) return
    const id = String(data)
    insertResource({
      id,
      resourceName,
      parentId: parentId || '-1',
      resourceType: ResourceType.SHARE_FOLDER,
      quoteType: ResourceType.SHARE_FOLDER,
      fileSize: '0',
      folder: '1',
      updateTime: dayjs().format('YYYY-MM-DD HH:mm:ss'),
    }, 0)
    selectNew(id)
    renamedId.value = id
  }

  return {
    createFolder,
    createCourseware: () => openCoursewareCreate(uploadParams()),
    createTeachPlan: () => openTeachPlanTemplate(uploadParams()),
    createVideo: () => openVideoRecord(uploadParams()),
  }
}
