import { logFailure } from '@teaching/failure-log'
import { UploadCancelled } from '@teaching/uploads'
import { computed, ref } from 'vue'
import { splitFileName } from '../../resources/files/extensions'
import { FileTypeRegistry } from '../../resources/files/FileTypeRegistry'
import { addUploadingResource } from '../../shell/services/resources'
import { commonUtils } from '../../shell/utils/commonUtils'
import { VelmoOSSUtils } from '../../upload/VelmoOSSUtils'
import { type PersonalResource, PersonalResourceType } from './personalResource'
import { useResourceStore } from './resourceStore'

/** A file on its way into a folder. */
export interface ResourceUpload {
  id: string
  parentId: string
  resourceName: string
  fileSuffix: string
  resourceType: number
  fileSize: number
  state: 'sending' | 'stored' | 'failed'
  /** From 0 to 100. */
  percent: number
}

/** Takes files into the open folder, one at a time. Those that fail stay in view until the teacher has seen them. */
export function useResourceUpload(insertResource: (resource: PersonalResource) => void) {
  const store = useResourceStore()
  const uploader = new VelmoOSSUtils(undefined, { schoolId: '0' })
  const uploads = ref<ResourceUpload[]>([])
  const isUploading = computed(() => uploads.value.some(({ state }) => state !== 'failed'))
  let running: AbortController | undefined

  async function upload(file: File): Promise<void> {
    if (isUploading.value) return
    const { name: resourceName, suffix: fileSuffix } = splitFileName(file.name)
    const id = commonUtils.getNonDuplicateID()
    const { parentId } = store.resourceFilter
    const resource = { resourceName, fileSuffix, resourceType: Number(FileTypeRegistry.getFileType(fileSuffix)) || PersonalResourceType.OTHER, fileSize: file.size, parentId }
    uploads.value.unshift({ ...resource, id, state: 'sending', percent: 0 })
    const shown = uploads.value[0]!
    running = new AbortController()
    try {
      const { saveUrl: filePath } = await uploader.multipartUpload(file, {
        signal: running.signal,
        onProgress: (done) => { shown.percent = done * 100 },
      })
      shown.state = 'stored'
      const { data } = await addUploadingResource({ ...resource, resourceType: String(resource.resourceType), filePath })
      dismiss(id)
      if (data && store.resourceFilter.parentId === parentId) insertResource(data as unknown as PersonalResource)
    } catch (error) {
      if (error instanceof UploadCancelled) return dismiss(id)
      logFailure('take a file into the cloud space', error)
      shown.state = 'failed'
    }
  }

  function dismiss(id: string): void {
    uploads.value = uploads.value.filter((other) => other.id !== id)
  }

  return {
    /** Those of the open folder. */
    uploads: computed(() => uploads.value.filter(({ parentId }) => parentId === store.resourceFilter.parentId)),
    isUploading,
    upload,
    /** Stops a file on its way, or takes a failed one out of view. */
    clear: ({ id, state }: ResourceUpload) => (state === 'sending' ? running?.abort() : dismiss(id)),
  }
}
