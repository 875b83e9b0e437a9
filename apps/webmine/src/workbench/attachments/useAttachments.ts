import { logFailure } from '@teaching/failure-log'
import { onScopeDispose, ref } from 'vue'
import { transformFileSize } from '../../resources/files/formatSize'
import { useI18n } from '../../shell/locale/LocaleManager'
import { useUserInfoStore } from '../../shell/session/userInfoStore'
import { commonUtils } from '../../shell/utils/commonUtils'
import { useFileIcon } from '../../ui/useFileIcon'
import { useToast } from '../../ui/useToast'
import { VelmoOSSUtils } from '../../upload/VelmoOSSUtils'
import type { NewestResource } from '../scheduleApi'
import type { AttachmentEntry } from './attachmentEntries'
import { pickedIcon } from './pickedIcon'

export const mostAttachments = 5

/** Codes of resources that open as exercises. */
const exerciseTypes = [2, 4]

/** The attachments of one dialog: files go into the storage as soon as they are chosen. */
export function useAttachments() {
  const entries = ref<AttachmentEntry[]>([])
  const uploader = new VelmoOSSUtils(undefined, { schoolId: useUserInfoStore().schoolId, directory: 'todo', timeLevel: 1 })
  /** What ends the uploads that are on their way. */
  const uploads = new Map<string, AbortController>()
  onScopeDispose(() => uploads.forEach((upload) => upload.abort()))

  async function addFile(file: File): Promise<void> {
    const fileSuffix = /\.\w+$/.exec(file.name)?.[0].toLowerCase() ?? ''
    entries.value.push({
      uid: commonUtils.getNonDuplicateID(),
      resourceName: file.name,
      fileName: file.name,
      filePath: '',
      fileSize: file.size,
      fileSuffix,
      sizeUnit: transformFileSize(file.size),
      state: 'loading',
      iconName: useFileIcon().getFileSvgIconBySuffix(fileSuffix),
    })
    const entry = entries.value.at(-1)!
    const upload = new AbortController()
    uploads.set(entry.uid, upload)
    try {
      const { saveUrl, filePathInfo } = await uploader.multipartUpload(file, { signal: upload.signal })
      // A name without a dot has no extension.
      const isNamed = file.name.includes('.')
      Object.assign(entry, {
        resourceName: isNamed ? filePathInfo.fileName : file.name,
        fileSuffix: isNamed ? `.${filePathInfo.fileType}` : '',
        filePath: saveUrl,
        state: 'success',
      })
    } catch (error) {
      if (upload.signal.aborted) return
      logFailure('attach a file', error)
      entry.state = 'error'
    } finally {
      uploads.delete(entry.uid)
    }
  }

  return {
    entries,
    /** Without a file that is still on its way the teacher would lose it: says so, and answers whether there is one. */
    mustWait(): boolean {
      const isOnItsWay = entries.value.some(({ state }) => state === 'loading')
      if (isOnItsWay) useToast().info(useI18n().t('cloudSpace.centerContent.uploading'))
      return isOnItsWay
    },
    /** Of a larger selection the first files fill the list. */
    addFiles(files: Iterable<File>): void {
      const chosen = [...files]
      const room = mostAttachments - entries.value.length
      if (chosen.length > room) useToast().warning(useI18n().t('workbench.toDo.mostAttachments', { count: mostAttachments }))
      for (const file of chosen.slice(0, room)) void addFile(file)
    },
    /** A file that is on its way stays behind: the rest can be saved without it. */
    remove({ uid }: AttachmentEntry): void {
      uploads.get(uid)?.abort()
      entries.value = entries.value.filter((entry) => entry.uid !== uid)
    },
    addResource(resource: NewestResource): void {
      const { id, resourceName, fileSize, resourceType } = resource
      entries.value.push({
        uid: commonUtils.getNonDuplicateID(),
        resourceName,
        fileName: resourceName,
        filePath: '',
        fileSize: Number(fileSize) || 0,
        fileSuffix: '',
        sizeUnit: transformFileSize(Number(fileSize) || 0),
        state: 'success',
        iconName: pickedIcon(resource),
        reference: { resourceId: id, bizType: exerciseTypes.includes(Number(resourceType)) ? 2 : 1 },
      })
    },
  }
}
