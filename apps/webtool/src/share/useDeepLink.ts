/*
 * Loads the deep-link script and, once it has run, hands it the data of the shared item. The
 * script element doubles as the mark that an item was offered, so later calls do nothing. It is
 * removed with the surrounding effect scope.
 */
import { onScopeDispose } from 'vue'
import { settings } from '../shell/settings'
import type { SharedItem } from './sharedItem'
import type { SharePayload } from '../sharedItems/sharePayload'

declare global {
  interface Window {
    /** Defined by the deep-link service's script. */
    MobLink?: (link: Record<string, unknown>) => void
  }
}

/** Lets the phone's own app take over the shared item, where a deep-link service is set up. */
export function useDeepLink() {
  let script: HTMLScriptElement | undefined
  onScopeDispose(() => script?.remove())

  return function offerToApp(payload: SharePayload, item: SharedItem): void {
    if (!settings.deepLinkScript || script) return
    const { srcId, chapterId, parentChapterIds, resourceName, resourceType } = item
    const link = {
      el: '#shareBtn',
      path: payload.typeText === '2' ? 'velmo/a' : 'velmo/b',
      default: true,
      params: { id: payload.id, userId: payload.userId, srcId, chapterId, parentChapterIds, resourceName, resourceType },
    }
    script = document.createElement('script')
    script.src = settings.deepLinkScript
    // Set before the script is appended, as that starts the loading. Browsers can check the digest
    // of a script from another origin only when it is fetched with CORS.
    if (settings.deepLinkDigest) Object.assign(script, { integrity: settings.deepLinkDigest, crossOrigin: 'anonymous' })
    // Removing the element doesn't stop a load under way, so a page already left must not call
    // MobLink.
    script.addEventListener('load', () => { if (script?.isConnected) window.MobLink?.(link) })
    document.head.append(script)
  }
}
