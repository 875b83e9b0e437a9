import { onMounted, ref } from 'vue'
import { askHost } from '../shell/host/askHost'
import { isTrue } from '../shell/host/WebViewFacade'
import { pageQuery } from '../shell/utils/pageQuery'

/** Whether the table is shown to a class, without its controls for inserting: the host says so, or the page's address. */
export function useTeachingMode() {
  const isTeaching = ref(pageQuery('IsTeaching') === '1')
  const isAsking = ref(true)
  const isSlow = ref(false)

  onMounted(async () => {
    // Most hosts answer before a mask could be read.
    const timer = setTimeout(() => { isSlow.value = true }, 300)
    if (isTrue(await askHost((host) => host.isTeaching()))) isTeaching.value = true
    clearTimeout(timer)
    isAsking.value = false
    isSlow.value = false
  })

  return { isTeaching, isAsking, isSlow }
}
