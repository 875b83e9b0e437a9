import { useRoute } from 'vue-router'
import { whenHostReady } from './host'
import { router } from './router'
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
  const { history } = router.options
  history.replace(withoutToken(history.location), history.state)
}

function withoutToken(address: string): string {
  return address.replace(/(?<=[?&])Token=[^&#]*&?/g, '').replace(/[?&]$/, '')
}
