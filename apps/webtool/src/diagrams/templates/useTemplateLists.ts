import { logFailure } from '@teaching/failure-log'
import { painted } from '@teaching/painted'
import { computed, onMounted, ref, watch } from 'vue'
import { whenHostReady } from '../../shell/host'
import { useUserStoreWithOut } from '../../shell/stores/user'
import { useTokenOfAddress } from '../../shell/useTokenOfAddress'
import { isZhCN } from '../../shell/utils/isZhCN'
import { addToSaved, type DiagramTemplateItem, type TemplateLibrary, toTemplateItem } from './TemplateLibrary'

/** The shared templates and the teacher's own ones. The service's failures have been told by the time they get here. */
export function useTemplateLists({ service, useStore }: TemplateLibrary) {
  const store = useStore()
  // The page may be opened again for another teacher.
  store.userDrawingList = []
  const shared = ref<DiagramTemplateItem[]>([])
  const tokenInUse = useTokenOfAddress()

  let isAsked = false

  /** Once is enough, unless it failed. */
  async function load(): Promise<void> {
    if (isAsked) return
    isAsked = true
    try {
      await tokenInUse
      const { drawingList, userDrawingList } = await service.list()
      if (drawingList?.length) {
        shared.value = drawingList.map((template) => toTemplateItem(template, isZhCN() ? template.resourceName : template.englishResourceName))
      }
      if (userDrawingList?.length) {
        store.userDrawingList = addToSaved(store.userDrawingList, userDrawingList.map((template) => toTemplateItem(template, template.resourceName)))
      }
    } catch (error) {
      isAsked = false
      logFailure('load the templates', error)
    }
  }

  onMounted(async () => {
    await Promise.all([tokenInUse, whenHostReady(), painted()])
    // In a plain browser one can draw without having signed in, and need not hear of it before opening the templates.
    if (window._webview || useUserStoreWithOut().getToken) await load()
  })

  // The next teacher has other templates. Whose the first session is becomes known only after the start.
  watch(() => useUserStoreWithOut().teacher, (next, last) => {
    if (!next || !last) return
    store.userDrawingList = []
    isAsked = false
    void load()
  })

  async function remove({ resourceId }: DiagramTemplateItem): Promise<void> {
    try {
      const deleted = await service.remove(resourceId)
      // The service answers a number where the list may hold its text.
      store.userDrawingList = store.userDrawingList.filter((item) => String(item.resourceId) !== String(deleted ?? ''))
    } catch (error) {
      logFailure('delete a template', error)
    }
  }

  return { shared, own: computed(() => store.userDrawingList), load, remove }
}
