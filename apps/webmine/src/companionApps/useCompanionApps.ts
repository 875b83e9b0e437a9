import { computed } from 'vue'
import { useRouter } from 'vue-router'
import { useWebviewStore, WebviewEnv } from '../shell/host/webviewStore'
import { settings } from '../shell/settings'

/** Which resources can be made from this page: some are made in apps that only certain hosts open. */
export function useCompanionApps() {
  const webview = useWebviewStore()
  const isIn = (...kinds: WebviewEnv[]) => kinds.includes(webview.webviewEnv!)
  return {
    canMakeCourseware: useRouter().hasRoute('CreateCourseware'),
    // The Windows host knows the app's address itself.
    canPlanLessons: computed(() => isIn(WebviewEnv.Windows) || (settings.lessonAppUrl !== '' && !isIn(WebviewEnv.Android))),
    canRecord: computed(() => isIn(WebviewEnv.Windows, WebviewEnv.QT)),
  }
}
