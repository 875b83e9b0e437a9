/*
 * Exports the shown page as a picture once the canvas has finished its stroke, and passes it to
 * the host. The loading mask goes up before the work and comes down on success and failure alike.
 */
import { logFailure } from '@teaching/failure-log'
import { nextTick } from 'vue'
import { useI18n } from 'vue-i18n'
import { tellHost } from '../shell/host/tellHost'
import { showLoadingMask } from '../shell/utils/loadingMask'
import { showToast } from '../shell/utils/showToast'
import { exportPage } from './exportPage'
import type { useArtboard } from './useArtboard'

/** Hands the shown page to the host as a picture. */
export function useDownload({ getCanvas, currentPageObj }: ReturnType<typeof useArtboard>) {
  const { t } = useI18n()
  const tellFailure = () => showToast(t('artboard.downloadFailed'), 'error')
  return async function download(): Promise<void> {
    showLoadingMask(true, t('artboard.downloading'))
    await nextTick()
    try {
      getCanvas().finishStroke()
      const picture = await exportPage(getCanvas(), currentPageObj.value.paining)
      // A falsy answer from the host only brings the toast, whereas an error thrown on the way is
      // also logged.
      if (!await tellHost('hand the drawing to the host', (host) => host.saveImage(picture))) tellFailure()
    } catch (error) {
      tellFailure()
      logFailure('draw the page as a picture', error)
    } finally {
      showLoadingMask(false)
    }
  }
}
