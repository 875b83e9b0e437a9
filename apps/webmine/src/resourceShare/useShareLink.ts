import { logFailure } from '@teaching/failure-log'
import { onScopeDispose, reactive, ref } from 'vue'
import { tellUntoldFailure } from '../shell/http/tellUntoldFailure'
import { type LinkParams, shareResource } from './services'
import { resTypeOf } from './shareCodes'
import type { SharedResource } from './SharedResource'

/** A link to a resource. It is there only while it belongs to the options as they stand: never an open one for a protected one. */
export function useShareLink(resource: SharedResource) {
  const params = reactive<LinkParams>({
    id: String(resource.id),
    resType: resTypeOf(resource),
    algorithmType: '1',
    timeScope: '3',
    chapterId: String(resource.chapterId ?? ''),
    shareType: '1',
    superiorsId: String(resource.superiorsId ?? ''),
    sourceType: '2',
    pwd: '',
    theirChapterId: '',
  })
  const link = ref('')
  const isLoading = ref(false)
  let running: AbortController | undefined
  onScopeDispose(() => running?.abort())

  async function request(change: Partial<LinkParams> = {}): Promise<void> {
    running?.abort()
    const own = new AbortController()
    running = own
    Object.assign(params, change)
    link.value = ''
    isLoading.value = true
    try {
      const { data } = await shareResource({ ...params }, own.signal)
      if (!own.signal.aborted) link.value = data?.shareLink ?? ''
    } catch (error) {
      if (own.signal.aborted) return
      logFailure('make a share link', error)
      tellUntoldFailure(error)
    } finally {
      if (running === own) isLoading.value = false
    }
  }

  return { params, link, isLoading, request }
}
