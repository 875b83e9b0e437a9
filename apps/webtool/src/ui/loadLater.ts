/*
 * Builds loaders that share one failure callback, which looks up its translated text only when
 * called.
 */
import { partLoaders } from '@teaching/forms/partLoaders'
import { useI18n } from '../shell/locale/LocalI18n'
import { showToast } from '../shell/utils/showToast'

export const { loadLater, loadDialog, loadQuietly, loadCode, tellFailedPages } = partLoaders(() => showToast(useI18n().t('axios.networkError'), 'error'))
