import { useRoute } from 'vue-router'
import { whenHostReady } from './host'
import { useUserStoreWithOut } from './stores/user'

let taken: string | undefined

/**
 * Settles once the token of the page's address is in use, if there is one. It wins over the host's, which comes later.
 * The address loses it then: a reload after a new sign-in would bring the old one back.
 */
export async function useTokenOfAddress(): Promise<void> {
  const { Token: token } = useRoute().query
  if (typeof token !== 'string' || !token) return
  await whenHostReady()
  // The route still names it when the next screen opens.
  if (token === taken) return
  taken = token
  useUserStoreWithOut().setToken(token)
  const current = withoutToken(location.hash.slice(1))
  // The router writes its own note of the address back when it goes on.
  history.replaceState({ ...history.state as object, current }, '', `#${current}`)
}

function withoutToken(address: string): string {
  return address.replace(/(?<=[?&])Token=[^&#]*&?/g, '').replace(/[?&]$/, '')
}
