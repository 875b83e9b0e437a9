import { type Ref, ref } from 'vue'
import { whenHostFound } from '.'
import { WebViewFacade } from './WebViewFacade'

/**
 * Whether the present host has an operation that some lack, so that a screen shows no control that does nothing.
 * A plain browser has none.
 */
export function useHostOffers(operation: keyof WebViewFacade): Readonly<Ref<boolean>> {
  const look = () => Boolean(window._webview) && window._webview![operation] !== WebViewFacade.prototype[operation]
  const isOffered = ref(look())
  void whenHostFound().then(() => { isOffered.value = look() })
  return isOffered
}
