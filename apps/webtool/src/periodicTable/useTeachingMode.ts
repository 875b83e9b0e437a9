import { onMounted, ref } from 'vue'
import { whenHostReady } from '../shell/host'
import { isTrue } from '../shell/host/WebViewFacade'
import { pageQuery } from '../shell/utils/pageQuery'

/** A host that never answers must not keep the table from the teacher. */
const answerLimitMs = 5000

/** Whether the table is shown to a class, without its controls for inserting: the host says so, or the page's address. */
export function useTeachingMode() {
  const isTeaching = ref(pageQuery('IsTeaching') === '1')
  const isAsking = ref(true)

  onMounted(async () => {
    const limit = setTimeout(() => { isAsking.value = false }, answerLimitMs)
    await whenHostReady()
    try {
      if (isTrue(await window._webview?.isTeaching())) isTeaching.value = true
    } catch {
      // No answer: the Android host has no such mode.
    }
    clearTimeout(limit)
    isAsking.value = false
  })

  return { isTeaching, isAsking }
}
