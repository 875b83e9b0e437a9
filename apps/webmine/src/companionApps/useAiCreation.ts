/*
 * Offers creation with the AI assistant as a reactive flag and a create action. The action opens
 * the assistant when the page's host or the user's data matches the settings, and otherwise shows
 * a warning toast.
 */
import { computed } from 'vue'
import { useWebviewStore, WebviewEnv } from '../shell/host/webviewStore'
import { useI18n } from '../shell/locale/LocaleManager'
import { useUserInfoStore } from '../shell/session/userInfoStore'
import { settings } from '../shell/settings'
import { useToast } from '../ui/useToast'
import { openAiAssistant } from './openCompanionApp'

/** Creating with the AI assistant, which opens to everybody only later. */
export function useAiCreation() {
  const webview = useWebviewStore()
  const session = useUserInfoStore()
  const { t } = useI18n()

  function isInvited(): boolean {
    const { host, ...invited } = settings.aiCreation
    if (host && host === location.host) return true
    // One matching field is enough, and an empty setting matches nobody. The user's value is
    // compared as text, so a numeric 7 meets a configured '7'.
    return Object.entries(invited).some(([field, value]) => value !== '' && String(session.userInfo?.[field]) === value)
  }

  return {
    isOffered: computed(() => settings.aiAssistantUrl !== '' && webview.webviewEnv !== WebviewEnv.Android),
    create(): void {
      if (isInvited()) void openAiAssistant()
      else useToast().warning(t('creation.home.aiCreation.buttonDisabled'))
    },
  }
}
