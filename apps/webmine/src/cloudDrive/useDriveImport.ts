import { computed, onScopeDispose, ref } from 'vue'
import { suffixOf } from '../resources/files/extensions'
import { eventBus } from '../shell/eventBus'
import type { UploadTask } from '../upload/UploadTask'
import { useFolderUploads } from '../upload/useFolderUploads'
import type { ImportKind } from './dialogs/ImportResourceDropdown.vue'
import { showsFile } from './list/typeFilter'
import { isFolder, type ResourceRecord, type UploadProgressInfo } from '../resources/ResourceRecord'
import type { ResourceManager } from './manager/useResourceManager'

const successTipMs = 3000

/** Takes files into the open folder, and shows there what comes into it from anywhere. */
export function useDriveImport({ resources, resourceFilter, breadcrumbs, insertResource }: ResourceManager) {
  const isShowingUploads = ref(false)
  // Handed over as functions, so that the folder can be read when it is needed and not just once
  // at setup.
  const { tasks, add, clear, retry } = useFolderUploads(() => resourceFilter.value.parentId, () => breadcrumbs.value)
  const uploads = computed(() => tasks.value.map(rowOf).filter((record) => showsFile(resourceFilter.value, record)))

  /** A new file stands in front of the others, behind the folders. */
  function show({ parentId, resource }: { parentId: string; resource: Record<string, unknown> }): void {
    const record = resource as unknown as ResourceRecord
    // The event may concern any folder, so a file for another one, or of a type now filtered out,
    // leaves the rows alone.
    if (parentId !== resourceFilter.value.parentId || !showsFile(resourceFilter.value, record)) return
    const firstFile = resources.value.findIndex((row) => !isFolder(row))
    const uploadProgressInfo: UploadProgressInfo = { status: 'success', progress: 1, successTipEndTime: Date.now() + successTipMs }
    // With two folders before the first file the new row goes to index 2; with folders alone, or
    // no rows, it goes to the end.
    insertResource({ ...record, uploadProgressInfo }, firstFile < 0 ? resources.value.length : firstFile)
  }
  eventBus.on('drive.imported', show)
  onScopeDispose(() => eventBus.off('drive.imported', show))

  return {
    isShowingUploads,
    uploads,

    async importFile(kind: ImportKind | 'teachPlan', file: File): Promise<void> {
      isShowingUploads.value = true
      await add(({ importCourseware, importTeachPlan, importVideo, importOther }) => {
        const imports = { courseware: importCourseware, teachPlan: importTeachPlan, video: importVideo, other: importOther }
        imports[kind](file, file.name)
      })
    },

    cancelUpload: clear,
    retryUpload: retry,
  }
}

/** Stands in for the resource until there is one. */
function rowOf({ id, fileName, file, status, progress }: UploadTask): ResourceRecord {
  // `folder` is '0' and both type codes are 0, so the row counts as a plain file.
  return {
    id,
    parentId: '',
    resourceName: fileName.slice(0, fileName.length - suffixOf(fileName).length),
    filePath: fileName,
    fileSize: file.size,
    folder: '0',
    resourceType: 0,
    quoteType: 0,
    uploadProgressInfo: { status: status as UploadProgressInfo['status'], progress },
  }
}
