import { logFailure } from '@teaching/failure-log'
import { whenIdle } from '@teaching/painted/whenIdle'
import { prepareUploads } from '@teaching/uploads'
import { computed, shallowRef } from 'vue'
import type { BreadcrumbEntry } from '../resources/ResourceRecord'
import { useI18n } from '../shell/locale/LocaleManager'
import { teacherPresence } from '../shell/session/teacherPresence'
import { useToast } from '../ui/useToast'
import type { UploadTask } from './UploadTask'
import type { useUploadQueueStore } from './uploadQueueStore'
import type { ImportDetails, useImportResource } from './useImportResource'

/** The page's queue, as soon as there is code for it. */
const queue = shallowRef<ReturnType<typeof useUploadQueueStore>>()

/** What uploads need comes after the first screen, and before the teacher wants it: the line may be gone by then. */
async function loadUploads(): Promise<typeof useImportResource> {
  const [{ useUploadQueueStore: openStore }, importing] = await Promise.all([import('./uploadQueueStore'), import('./useImportResource'), prepareUploads()])
  queue.value = openStore()
  return importing.useImportResource
}

const detailsOf = ({ customData }: UploadTask) => customData as ImportDetails | undefined

/** The page's uploads into one folder, for a list that shows them among its rows. They outlast the screen. */
export function useFolderUploads(parentId: () => string, trail: () => BreadcrumbEntry[]) {
  whenIdle(() => void loadUploads().catch(() => {}), { hasLimit: false })

  /** Failed uploads that the teacher has put aside. */
  const dismissed = shallowRef<string[]>([])
  const tasks = computed(() => (queue.value?.tasks ?? []).filter((task) =>
    ['pending', 'uploading', 'failed'].includes(task.status) && detailsOf(task)?.parentId === parentId() && !dismissed.value.includes(task.id)))

  return {
    tasks,

    /** Begins an upload into the folder that is open now. */
    async add(start: (imports: ReturnType<typeof useImportResource>) => void): Promise<void> {
      const folder = parentId()
      const above = trail().map(({ resourceId }) => String(resourceId)).filter((id) => id !== folder)
      const teacher = teacherPresence()
      try {
        const openImport = await loadUploads()
        if (!teacher.aborted) start(openImport({ parentId: folder, above }))
      } catch (error) {
        logFailure('添加上传任务失败', error)
        if (!teacher.aborted) useToast().error(useI18n().t('resource.middleLayout.uploadFail'))
      }
    },

    /** Stops a file on its way, or takes a failed one out of view. */
    clear(id: string): void {
      if (!queue.value?.cancelTask(id)) dismissed.value = [...dismissed.value, id]
    },

    retry: (id: string): void => void queue.value?.retryTask(id),
  }
}
