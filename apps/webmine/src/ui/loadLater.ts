import { loadLater as loadPart } from '@teaching/forms'
import type { AsyncComponentLoader, Component } from 'vue'
import { useI18n } from '../shell/locale/LocaleManager'
import { useToast } from './useToast'

/** A part of a screen whose code comes when it is shown. */
export function loadLater<Part extends Component>(loader: AsyncComponentLoader<Part>): Part {
  return loadPart(loader, tellDeadLine)
}

export function loadDialog<Part extends Component>(loader: AsyncComponentLoader<Part>): Part {
  return loadPart(loader, tellDeadLine, true)
}

function tellDeadLine(): void {
  useToast().error(useI18n().t('sys.api.networkExceptionMsg'))
}
