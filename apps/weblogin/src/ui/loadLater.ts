import { partLoaders } from '@teaching/forms/partLoaders'
import { t } from '../shell/locale/i18n'

/** The toasts come with the first panel. Until then its spinner has to do. */
export const { loadLater, loadQuietly, loadForPress } = partLoaders(async () => {
  const { useMessage } = await import('../shell/useMessage').catch(() => ({ useMessage: undefined }))
  useMessage?.().error(t('ui.fallback.http.networkError'))
})
