import { watch } from 'vue'
import { useUserInfoStore } from './userInfoStore'

/** A store that outlasts the page remembers whose it is. */
interface OwnedStore {
  userId: string
  $reset(): void
}

/** Empties a store that another teacher has filled. For the set-up of the pages that use it; answers whether there was one. */
export function beginForTeacher(store: OwnedStore): boolean {
  const session = useUserInfoStore()
  const userId = () => String(session.userInfo?.userId ?? '')
  const isOthers = Boolean(store.userId) && store.userId !== userId()
  if (isOthers) store.$reset()
  // A host may name its teacher after the page has begun.
  watch(userId, (id) => { store.userId ||= id }, { immediate: true })
  return isOthers
}
