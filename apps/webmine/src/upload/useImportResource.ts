import { logFailure } from '@teaching/failure-log'
import { watch } from 'vue'
import { eventBus } from '../shell/eventBus'
import { tellUntoldFailure } from '../shell/http/tellUntoldFailure'
import { useI18n } from '../shell/locale/LocaleManager'
import { addUploadingResource } from '../shell/services/resources'
import { QuoteType, ResourceType } from '../shell/services/resourceTypes'
import { OLD_SYSTEM_TOKEN_KEY, tokenStorage } from '../shell/session/tokenStorage'
import { useUserInfoStore } from '../shell/session/userInfoStore'
import { useToast } from '../ui/useToast'
import { OssUploadType } from './loadOssUploadConfig'
import { loadOssUploadConfig } from './loadOssUploadConfig'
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
}

/** A plain file of no particular kind. */
const plainFile = 1

let opening: Promise<void> | undefined

/** Makes the page's queue with the first upload; uploads that start meanwhile wait for the same one. */
async function openQueue(): Promise<void> {
  if (useUploadQueueStore().uploadQueue) return
  opening ??= createQueue().finally(() => { opening = undefined })
  await opening
}

async function createQueue(): Promise<void> {
  const store = useUploadQueueStore()
  const session = useUserInfoStore()
  const token = tokenStorage.get(OLD_SYSTEM_TOKEN_KEY)
  if (!token) throw new Error(useI18n().t('上传失败，获取上传配置失败'))
  const owner = session.userInfo?.userId
  const config = await loadOssUploadConfig(token, OssUploadType.CLOUD_SPACE)
  if (session.userInfo?.userId !== owner) throw new Error('Somebody else has signed in')
  store.createUploadQueue({ provider: 'alioss', config })
  // The voucher is this teacher's: nobody else's files may go on under it.
  const stop = watch(() => session.userInfo?.userId, () => {
    stop()
    store.dropUploadQueue()
  }, { flush: 'sync' })
}

/** Puts files into a folder of the teacher's drive: first into the storage, then among the folder's resources. */
export function useImportResource({ parentId }: ImportDetails) {
  async function importResource(file: File, fileName: string, resourceType: ResourceType, quoteType: QuoteType): Promise<void> {
    const complete = async ({ url }: { url: string }): Promise<void> => {
      const session = useUserInfoStore()
      const owner = session.userInfo?.userId
      const dot = fileName.lastIndexOf('.')
      const [resourceName, fileSuffix] = dot < 0 ? [fileName, ''] : [fileName.slice(0, dot), fileName.slice(dot)]
      try {
        const { data } = await addUploadingResource({
          resourceType: String(resourceType), resourceName, filePath: url, fileSize: file.size, fileSuffix, parentId,
        })
        // By now the page may show another teacher's drive.
        if (session.userInfo?.userId !== owner) return
        eventBus.emit('drive.changed', undefined)
        if (!data) return
        const resource = { ...data, resourceType, filePath: url, fileSuffix, quoteType, folder: String(data.folder) }
        eventBus.emit('drive.imported', { parentId, resource })
      } catch (error) {
        tellUntoldFailure(error)
        throw error
      }
    }
    try {
      await openQueue()
      useUploadQueueStore().addUploadTask(file, fileName, 'alioss', { complete }, 'resumable', '', { parentId } satisfies ImportDetails)
    } catch (error) {
      logFailure('添加上传任务失败', error)
      useToast().error(useI18n().t('resource.middleLayout.uploadFail'))
    }
  }

  return {
    importCourseware: (file: File, fileName: string) => importResource(file, fileName, ResourceType.COURSEWARE, QuoteType.COURSEWARE),
    importTeachPlan: (file: File, fileName: string) => importResource(file, fileName, ResourceType.TEACHING_PLAN, QuoteType.TEACH_PLAN),
    importVideo: (file: File, fileName: string) => importResource(file, fileName, ResourceType.VIDEO, QuoteType.VIDEO),
    importOther: (file: File, fileName: string) => importResource(file, fileName, plainFile, QuoteType.OTHER),
  }
}
