import { loadFeedback } from '@teaching/dialog/loadFeedback'
import { logFailure } from '@teaching/failure-log'
import { watch } from 'vue'
import { useUserInfoStore } from './session/userInfoStore'
import { startMicroApps } from './startMicroApps'

/** What the app gets ready while the teacher looks at the first screen. */
export function startBackgroundWork(): void {
  console.info('__APP_INFO__', __APP_INFO__)
  const session = useUserInfoStore()
  // The dictionary is for signed-in teachers.
  watch(() => session.token, (token) => token && run('load the file types', loadFileTypes), { immediate: true })
  // Signing in or out must end in words, also when the network is gone by then.
  run('load the message boxes', loadFeedback)
  run('load the session actions', () => import('./session/sessionActions'))
  run('start the container of embedded apps', startMicroApps)
}

async function loadFileTypes(): Promise<void> {
  const { useFileIcon } = await import('../ui/useFileIcon')
  const { fileIconMap, loadingFileIconDict } = useFileIcon()
  if (!fileIconMap.size) await loadingFileIconDict()
}

function run(action: string, work: () => Promise<unknown>): void {
  work().catch((error: unknown) => logFailure(action, error))
}
