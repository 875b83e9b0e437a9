/*
 * Uploads files into the folder that the store names as open, and puts resources that arrive over
 * the event bus at the head of the shown list. The listener ends with the surrounding scope.
 */
import { onScopeDispose } from 'vue'
import { splitFileName } from '../../resources/files/extensions'
import { FileTypeRegistry } from '../../resources/files/FileTypeRegistry'
import { eventBus } from '../../shell/eventBus'
import { useFolderUploads } from '../../upload/useFolderUploads'
import { type PersonalResource, PersonalResourceType } from './personalResource'
import { useResourceStore } from './resourceStore'

/** Takes files into the open folder, and shows there what comes into it from anywhere. */
export function useResourceUpload(insert: (resource: PersonalResource, index: number) => void) {
  const store = useResourceStore()
  // Both are passed as functions, so the folder can be read at the time of an upload and is not
  // fixed at setup.
  const { tasks, add, clear, retry } = useFolderUploads(() => store.resourceFilter.parentId, () => store.breadcrumbs)

  function show({ parentId, resource }: { parentId: string; resource: Record<string, unknown> }): void {
    // An upload may end after the teacher has moved on; its resource is then left out of the list
    // shown now.
    if (parentId === store.resourceFilter.parentId) insert(resource as unknown as PersonalResource, 0)
  }
  eventBus.on('drive.imported', show)
  onScopeDispose(() => eventBus.off('drive.imported', show))

  return {
    uploads: tasks,
    clear,
    retry,
    upload(file: File): void {
      // A type that is no number gives NaN, which like 0 falls back to `OTHER`.
      const resourceType = Number(FileTypeRegistry.getFileType(splitFileName(file.name).suffix)) || PersonalResourceType.OTHER
      void add(({ importResource }) => importResource(file, file.name, resourceType))
    },
  }
}
