import { logFailure } from '@teaching/failure-log'
import { type Ref, shallowRef } from 'vue'
import { selectById } from '../shell/services/resources'
import { useToast } from '../ui/useToast'
import type { BreadcrumbEntry } from './ResourceRecord'

const topIds = ['', '0', '-1']

/** Finds the way to a folder that was opened by its id alone. */
async function getBreadcrumbs(folderId: string): Promise<BreadcrumbEntry[]> {
  const trail: BreadcrumbEntry[] = []
  const seen = new Set(topIds)
  for (let id = folderId; !seen.has(id);) {
    seen.add(id)
    const { data } = await selectById(id)
    if (!data) break
    trail.unshift({ resourceId: String(data.id), resourceName: data.resourceName })
    id = String(data.parentId ?? '')
  }
  return trail
}

/** The folders from the top down to the open one; `open` shows a folder's content, "" the top. */
export function useBreadcrumbs(open: (parentId: string) => Promise<void>, breadcrumbs: Ref<BreadcrumbEntry[]> = shallowRef([])) {

  function goTo(trail: BreadcrumbEntry[]): void {
    breadcrumbs.value = trail
    void open(trail.at(-1)?.resourceId ?? '')
  }

  return {
    breadcrumbs,
    goTo,
    enterFolder: (folder: BreadcrumbEntry) => goTo([...breadcrumbs.value, folder]),
    goTopLevelBreadcrumb: () => goTo([]),
    goBackBreadcrumb: () => goTo(breadcrumbs.value.slice(0, -1)),
    clickBreadcrumb(index: number) {
      if (index < breadcrumbs.value.length - 1) goTo(breadcrumbs.value.slice(0, index + 1))
    },
    async restoreBreadcrumbs(folderId: string): Promise<void> {
      const before = breadcrumbs.value
      if (before.length) return
      try {
        const trail = await getBreadcrumbs(folderId)
        // The teacher may have gone on meanwhile.
        if (breadcrumbs.value === before) breadcrumbs.value = trail
      } catch (error) {
        logFailure('find the way to a folder', error)
        useToast().error('导航栏初始化失败!')
      }
    },
  }
}
