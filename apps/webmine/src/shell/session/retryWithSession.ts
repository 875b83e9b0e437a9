import { type Ref, watch } from 'vue'
import { useUserInfoStore } from './userInfoStore'

/** What an expired session has kept back comes with the next one. */
export function retryWithSession(hasFailed: Readonly<Ref<boolean>>, load: () => unknown): void {
  const session = useUserInfoStore()
  watch(() => session.token, (token) => {
    if (token && hasFailed.value) void load()
  })
}
