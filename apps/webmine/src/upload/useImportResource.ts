import { shallowReactive } from 'vue'
import { type DriveChange, eventBus } from '../shell/eventBus'
import { tellUntoldFailure } from '../shell/http/tellUntoldFailure'
import { addUploadingResource, getUserResourceList } from '../shell/services/resources'
import { QuoteType, ResourceType } from '../shell/services/resourceTypes'
import { teacherPresence } from '../shell/session/teacherPresence'
import { useUserInfoStore } from '../shell/session/userInfoStore'
import { loadOssUploadConfig, OssUploadType } from './loadOssUploadConfig'
import { useUploadQueueStore } from './uploadQueueStore'
import type { UploadOptions } from './UploadTask'

declare module '../shell/eventBus' {
  interface AppEvents {
    /** An uploaded file has come into a folder of the teacher's drive; the record is the service's, completed. */
    'drive.imported': { parentId: string; resource: Record<string, unknown> }
  }
}

/** What an upload into the drive carries along. */
export interface ImportDetails {
  /** The folder that it is for; empty for the top. */
  parentId: string
  /** The ids of the folders above that one, from the top down, as far as they are known. */
  above: string[]
  resourceType: number
}

/** A plain file of no particular kind. */
const plainFile = 1

/** Makes the page's queue with the first upload. One for an external drive can't serve, and nobody else's files may go on under its voucher. */
function openQueue(): void {
  const store = useUploadQueueStore()
  if (store.uploadQueue?.provider === 'alioss') return
  store.createUploadQueue({
    provider: 'alioss',
    config: () => loadOssUploadConfig(() => useUserInfoStore().oldSystemToken, OssUploadType.CLOUD_SPACE),
  })
  teacherPresence().addEventListener('abort', store.dropUploadQueue, { once: true })
}

/** What comes into a deleted folder would go with it: files on their way there go into the folder above. */
function leaveDeletedFolders({ deletedIds = [] }: DriveChange = {}): void {
  for (const { customData } of useUploadQueueStore().tasks) {
    const details = customData as Partial<ImportDetails> | undefined
    // Others put files into the storage alone, or into an external drive.
    if (!details?.above) continue
    const trail = [...details.above, details.parentId ?? '']
    const gone = trail.findIndex((id) => deletedIds.includes(id))
    if (gone >= 0) Object.assign(details, { parentId: trail[gone - 1] ?? '', above: trail.slice(0, Math.max(gone - 1, 0)) })
  }
}
eventBus.on('drive.changed', leaveDeletedFolders)
eventBus.on('drive.changedElsewhere', leaveDeletedFolders)

/** The resource behind a stored file. Each has a path of its own. */
async function findRecorded(filePath: string, parentId: string, search: string): Promise<Record<string, unknown> | undefined> {
  const newestFirst = { parentId, search, sortName: 'updateTime', sort: 'desc', pageNum: 1, pageSize: 30 }
  const { data } = await getUserResourceList<{ records: Record<string, unknown>[] }>(newestFirst)
  return data?.records.find((record) => record.filePath === filePath)
}

/** Puts files into a folder of the teacher's drive: first into the storage, then among the folder's resources. */
export function useImportResource({ parentId: folder, above = [], ...listeners }: Pick<ImportDetails, 'parentId'> & Partial<ImportDetails> & Pick<UploadOptions, 'onSuccess' | 'onError'>) {
  const teacher = teacherPresence()

  function importResource(file: File, fileName: string, resourceType: number, quoteType?: QuoteType): void {
    const dot = fileName.lastIndexOf('.')
    const [resourceName, fileSuffix] = dot < 0 ? [fileName, ''] : [fileName.slice(0, dot), fileName.slice(dot)]
    const details = shallowReactive<ImportDetails>({ parentId: folder, above, resourceType })
    /** Of an earlier try the answer may have been lost, and not the resource. */
    let mayBeRecorded = false

    const complete = async ({ url }: { url: string }): Promise<void> => {
      const { parentId } = details
      try {
        const recorded = mayBeRecorded ? await findRecorded(url, parentId, resourceName) : undefined
        mayBeRecorded = true
        const data = recorded ?? (await addUploadingResource({
          resourceType: String(resourceType), resourceName, filePath: url, fileSize: file.size, fileSuffix, parentId,
        })).data
        // By now the page may show another teacher's drive.
        if (teacher.aborted) return
        eventBus.emit('drive.changed', undefined)
        if (!data) return
        const resource = { ...data, resourceType, filePath: url, fileSuffix, folder: String(data.folder), ...(quoteType && { quoteType }) }
        eventBus.emit('drive.imported', { parentId, resource })
      } catch (error) {
        if (!teacher.aborted) tellUntoldFailure(error)
        throw error
      }
    }
    openQueue()
    useUploadQueueStore().addUploadTask({
      file, fileName, options: { complete, ...listeners }, uploadType: 'resumable', customData: details,
    })
  }

  return {
    importResource,
    importCourseware: (file: File, fileName: string) => importResource(file, fileName, ResourceType.COURSEWARE, QuoteType.COURSEWARE),
    importTeachPlan: (file: File, fileName: string) => importResource(file, fileName, ResourceType.TEACHING_PLAN, QuoteType.TEACH_PLAN),
    importVideo: (file: File, fileName: string) => importResource(file, fileName, ResourceType.VIDEO, QuoteType.VIDEO),
    importOther: (file: File, fileName: string) => importResource(file, fileName, plainFile, QuoteType.OTHER),
  }
}
