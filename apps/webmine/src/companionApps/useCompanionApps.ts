import { computed } from 'vue'
import { useRouter } from 'vue-router'
import { useWebviewStore, WebviewEnv } from '../shell/host/webviewStore'

/** Which resources can be made from this page: some are made in apps that only certain hosts open. */
export function useCompanionApps() {
  const webview = useWebviewStore()
  const isIn = (...kinds: WebviewEnv[]) => kinds.includes(webview.webviewEnv!)
  const hasCourseware = useRouter().hasRoute('CreateCourseware')
  return {
    canMakeCourseware: computed(() => hasCourseware && !isIn(WebviewEnv.Android)),
    canRecord: computed(() => isIn(WebviewEnv.Windows, WebviewEnv.QT)),
  }
}
