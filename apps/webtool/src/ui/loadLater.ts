import { loadLater as loadPart } from '@teaching/forms'
import type { AsyncComponentLoader, Component } from 'vue'
import { useI18n } from '../shell/locale/LocalI18n'
import { showToast } from '../shell/utils/showToast'

/** A part of a screen whose code comes when it is shown. */
export function loadLater<Part extends Component>(loader: AsyncComponentLoader<Part>): Part {
  return loadPart(loader, tellDeadLine)
}

export function loadDialog<Part extends Component>(loader: AsyncComponentLoader<Part>): Part {
  return loadPart(loader, tellDeadLine, true)
}

function tellDeadLine(): void {
  showToast(useI18n().t('axios.networkError'), 'error')
}
