/*
 * Uploads courseware files to object storage. Data of any accepted kind is brought into the form
 * of a `File`, hashed and handed to an `UploadQueue` as a multipart task; the outcome comes back
 * through the callbacks of the upload. Each call of the composable makes its own queue, so pausing
 * and cancelling touch only what was added through it.
 */
import { markAsWaitedFor } from '@teaching/uploads'
import { useUserInfoStore } from '../shell/session/userInfoStore'
import { digestsOf } from '../upload/digests/digestsOf'
import { loadOssUploadConfig, type OssUploadConfig, OssUploadType } from '../upload/loadOssUploadConfig'
import { suffixOf } from '../resources/files/extensions'
import { UploadQueue } from '../upload/UploadQueue'
import type { UploadTask } from '../upload/UploadTask'

/** Larger files don't pass `beforeUploadCheck`. */
const fileSizeLimit = 50 * 1024 * 1024

const kibibytes = 1024

export interface CoursewareUpload {
  /** A file keeps its name; any other data takes `fileName`. */
  uploadData: File | Blob | string
  fileName?: string
  onProgress?: (fraction: number) => void
  onSuccess?: (file: StoredFile) => void
  onError?: (error: Error) => void
}

export interface StoredFile {
  /** The path that records store. */
  filePath: string
  fileHash: string
  fileSize: number
}

/** Another try without a voucher would only keep the teacher waiting. */
async function orGiveUp<Voucher>(load: () => Promise<Voucher>): Promise<Voucher> {
  try {
    return await load()
  } catch {
    // The first error is dropped: whatever the cause, the caller gets this one message.
    const error = new Error('上传失败，获取上传配置失败')
    markAsWaitedFor(error)
    throw error
  }
}

async function loadConfig(): Promise<OssUploadConfig> {
  // The token is handed over as a function, so it can be read at the moment it is needed.
  const config = await orGiveUp(() => loadOssUploadConfig(() => useUserInfoStore().oldSystemToken, OssUploadType.CLOUD_SPACE))
  // A later renewal goes through the same wrapper, so it gives up in the same way as the first
  // load.
  return { ...config, refreshSTSToken: () => orGiveUp(config.refreshSTSToken!) }
}

/** Uploads the files of new courseware. They are named after their content: all that is made from one template shares one file. */
export function useCoursewareUploadQueue() {
  const queue = new UploadQueue({ provider: 'alioss', config: loadConfig }, { concurrency: 2, retryCount: 5, retryDelay: 5000 })

  return {
    async addQueue({ uploadData, fileName = '', onProgress, onSuccess, onError }: CoursewareUpload): Promise<UploadTask> {
      // A string has to be an address that `fetch` can read, such as the data URL of a drawn
      // picture; it isn't taken as the content itself.
      const data = typeof uploadData === 'string' ? await (await fetch(uploadData)).blob() : uploadData
      const file = data instanceof File ? data : new File([data], fileName, { type: data.type })
      // The hash and the file's suffix make up the stored name: the same bytes under the same
      // suffix get the same name again.
      const [fileHash = ''] = await digestsOf(file, { algorithm: 'sha256' })
      const id = queue.addTask({
        file,
        uploadType: 'multipart',
        options: {
          contentName: fileHash + suffixOf(file.name),
          parallel: 4,
          partSize: 512 * kibibytes,
          timeout: 5 * 60_000,
          onProgress,
          onSuccess: ({ url }) => onSuccess?.({ filePath: url, fileHash, fileSize: file.size }),
          onError,
        },
      })
      return queue.getTask(id)!
    },

    // Throws instead of answering false, and has to be called before `addQueue`, which doesn't
    // look at the size. Exactly 52,428,800 bytes still pass.
    beforeUploadCheck(file: Blob): void {
      if (file.size > fileSizeLimit) throw new Error('文件大小超出限制，单个文件最大50MB')
    },
    pauseQueues: () => queue.pause(),
    resumeQueues: () => queue.resume(),
    cancelQueue: (id: string) => queue.cancelTask(id),
  }
}
