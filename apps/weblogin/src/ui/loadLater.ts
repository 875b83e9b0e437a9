import { partLoaders } from '@teaching/forms/partLoaders'
import { whenIdle } from '@teaching/painted/whenIdle'
import { t } from '../shell/locale/i18n'

const loadMessages = () => import('../shell/useMessage').catch(() => undefined)
// The screen starts without toasts, but on a dead line they would come too late.
whenIdle(loadMessages)

/** Until the toasts are there a part's spinner has to do. */
export const { loadLater, loadQuietly, loadForPress, tellFailedPages } = partLoaders(async () => {
  (await loadMessages())?.useMessage().error(t('ui.fallback.http.networkError'))
})
