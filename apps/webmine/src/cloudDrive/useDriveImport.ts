import { ref } from 'vue'
import type { ImportKind } from './dialogs/ImportResourceDropdown.vue'
import { isFolder, type ResourceRecord } from './manager/ResourceRecord'
import type { ResourceManager } from './manager/useResourceManager'

/** Takes files into the open folder and shows them on their way. */
export function useDriveImport({ resources, resourceFilter, insertResource }: ResourceManager) {
  const isShowingUploads = ref(false)

  /** A new file stands in front of the others, behind the folders. */
  function show(resource: ResourceRecord): void {
    const firstFile = resources.value.findIndex((row) => !isFolder(row))
    insertResource(resource, firstFile < 0 ? resources.value.length : firstFile)
  }

  async function importFile(kind: ImportKind | 'teachPlan', file: File): Promise<void> {
    isShowingUploads.value = true
    const { useImportResource } = await import('../upload/useImportResource')
    const importer = useImportResource({
      parentId: () => resourceFilter.value.parentId,
      onImported: (resource) => show(resource as unknown as ResourceRecord),
    })
    const imports = { courseware: importer.importCourseware, teachPlan: importer.importTeachPlan, video: importer.importVideo, other: importer.importOther }
    await imports[kind](file, file.name)
  }

  return { isShowingUploads, importFile }
}
