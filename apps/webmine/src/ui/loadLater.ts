/*
 * Sets up the app's loaders for late parts, which share one callback that shows a network error as
 * a toast.
 */
import { partLoaders } from '@teaching/forms/partLoaders'
import { useI18n } from '../shell/locale/LocaleManager'
import { useToast } from './useToast'

export const { loadLater, loadDialog, loadQuietly, loadCode, loadForPress, behindFrame, tellFailedPages } = partLoaders(() => useToast().error(useI18n().t('sys.api.networkExceptionMsg')))
