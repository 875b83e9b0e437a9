import { eventBus } from '../shell/eventBus'
import { tellUntoldFailure } from '../shell/http/tellUntoldFailure'
import { addUploadingResource, getUserResourceList } from '../shell/services/resources'
import { QuoteType, ResourceType } from '../shell/services/resourceTypes'
import { teacherPresence } from '../shell/session/teacherPresence'
import { useUserInfoStore } from '../shell/session/userInfoStore'
import { loadOssUploadConfig, OssUploadType } from './loadOssUploadConfig'
import { useUploadQueueStore } from './uploadQueueStore'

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

/** The resource behind a stored file. Each has a path of its own. */
async function findRecorded(filePath: string, parentId: string, search: string): Promise<Record<string, unknown> | undefined> {
  const newestFirst = { parentId, search, sortName: 'updateTime', sort: 'desc', pageNum: 1, pageSize: 30 }
  const { data } = await getUserResourceList<{ records: Record<string, unknown>[] }>(newestFirst)
  return data?.records.find((record) => record.filePath === filePath)
}

/** Puts files into a folder of the teacher's drive: first into the storage, then among the folder's resources. */
export function useImportResource({ parentId }: Pick<ImportDetails, 'parentId'>) {
  const teacher = teacherPresence()

  function importResource(file: File, fileName: string, resourceType: number, quoteType?: QuoteType): void {
    const dot = fileName.lastIndexOf('.')
    const [resourceName, fileSuffix] = dot < 0 ? [fileName, ''] : [fileName.slice(0, dot), fileName.slice(dot)]
    /** Of an earlier try the answer may have been lost, and not the resource. */
    let mayBeRecorded = false

    const complete = async ({ url }: { url: string }): Promise<void> => {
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
      file, fileName, options: { complete }, uploadType: 'resumable', customData: { parentId, resourceType } satisfies ImportDetails,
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
