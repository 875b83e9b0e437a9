import { useRoute } from 'vue-router'
import { whenHostReady } from './host'
import { useUserStoreWithOut } from './stores/user'

/** Settles once the token of the page's address is in use, if there is one. It wins over the host's, which comes later. */
export async function useTokenOfAddress(): Promise<void> {
  const { Token: token } = useRoute().query
  if (typeof token !== 'string' || !token) return
  await whenHostReady()
  useUserStoreWithOut().setToken(token)
}
