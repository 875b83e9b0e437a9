import { logFailure } from '@teaching/failure-log'
import { nextTick } from 'vue'
import { useI18n } from 'vue-i18n'
import { showLoadingMask } from '../shell/utils/loadingMask'
import { showToast } from '../shell/utils/showToast'
import { exportPage } from './exportPage'
import type { useArtboard } from './useArtboard'

/** Hands the shown page to the host as a picture. */
export function useDownload({ getCanvas, currentPageObj }: ReturnType<typeof useArtboard>) {
  const { t } = useI18n()
  return async function download(): Promise<void> {
    showLoadingMask(true, t('artboard.downloading'))
    await nextTick()
    try {
      getCanvas().finishStroke()
      window._webview?.saveImage(await exportPage(getCanvas(), currentPageObj.value.paining))
    } catch (error) {
      showToast(t('artboard.downloadFailed'), 'error')
      logFailure('hand the drawing to the host', error)
    } finally {
      showLoadingMask(false)
    }
  }
}
