import { loadLater as loadPart } from '@teaching/forms'
import type { AsyncComponentLoader, Component } from 'vue'
import { t } from '../shell/locale/i18n'

/** A part of a screen whose code comes when it is shown. */
export function loadLater<Part extends Component>(loader: AsyncComponentLoader<Part>): Part {
  return loadPart(loader, tellDeadLine)
}

/** The toasts come with the first panel. Until then its spinner has to do. */
async function tellDeadLine(): Promise<void> {
  const { useMessage } = await import('../shell/useMessage').catch(() => ({ useMessage: undefined }))
  useMessage?.().error(t('ui.fallback.http.networkError'))
}
