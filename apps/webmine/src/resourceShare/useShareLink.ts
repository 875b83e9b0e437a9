import { logFailure } from '@teaching/failure-log'
import { onScopeDispose, reactive, ref } from 'vue'
import { tellUntoldFailure } from '../shell/http/tellUntoldFailure'
import { type LinkParams, type SharedSubject, shareResource } from './shareTextbookApi'

/** A link to what is shared. It is there only while it belongs to the options as they stand: never an open one for a protected one. */
export function useShareLink(subject: SharedSubject & Partial<LinkParams>) {
  const params = reactive<LinkParams>({ algorithmType: '1', timeScope: '3', shareType: '1', sourceType: '2', ...subject })
  const link = ref('')
  /** As the service has taken it. */
  const password = ref('')
  const isLoading = ref(false)
  const hasFailed = ref(false)
  let running: AbortController | undefined
  onScopeDispose(() => running?.abort())

  async function request(change: Partial<LinkParams> = {}): Promise<void> {
    running?.abort()
    const own = new AbortController()
    running = own
    Object.assign(params, change)
    link.value = ''
    password.value = ''
    isLoading.value = true
    hasFailed.value = false
    try {
      const { data } = await shareResource({ ...params }, own.signal)
      if (own.signal.aborted) return
      link.value = data?.shareLink ?? ''
      password.value = data?.sharePwd ?? ''
    } catch (error) {
      if (own.signal.aborted) return
      hasFailed.value = true
      logFailure('make a share link', error)
      tellUntoldFailure(error)
    } finally {
      if (running === own) isLoading.value = false
    }
  }

  return { params, link, password, isLoading, hasFailed, request }
}
