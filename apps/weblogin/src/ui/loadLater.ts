import { type AsyncComponentLoader, type Component, defineAsyncComponent } from 'vue'
import { t } from '../shell/locale/i18n'
import { useMessage } from '../shell/useMessage'

const retryDelayMs = 3000

/** A part of a screen whose code comes when it is shown. On a dead line the teacher reads why it stays away. */
export function loadLater<Part extends Component>(loader: AsyncComponentLoader<Part>): Part {
  return defineAsyncComponent({
    loader,
    onError(_error, retry, _fail, attempts) {
      if (attempts === 1) useMessage().error(t('ui.fallback.http.networkError'))
      setTimeout(retry, retryDelayMs)
    },
  }) as Part
}
