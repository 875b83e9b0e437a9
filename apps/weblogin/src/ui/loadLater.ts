import { loadLater as loadPart } from '@teaching/forms'
import type { AsyncComponentLoader, Component } from 'vue'
import { t } from '../shell/locale/i18n'
import { useMessage } from '../shell/useMessage'

/** A part of a screen whose code comes when it is shown. */
export function loadLater<Part extends Component>(loader: AsyncComponentLoader<Part>): Part {
  return loadPart(loader, () => useMessage().error(t('ui.fallback.http.networkError')))
}
