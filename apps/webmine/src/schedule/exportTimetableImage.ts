import { logFailure } from '@teaching/failure-log'
import { currentEnv } from '../shell/host/callHost'
import { WebviewEnv } from '../shell/host/webviewStore'
import { downloadBlob } from '../shell/utils/downloadBlob'
import { useI18n } from '../shell/locale/LocaleManager'
import { useToast } from '../ui/useToast'

/** Saves a timetable as a picture, whole and in one size, whatever of it is in view. */
export async function exportTimetableImage(grid: HTMLElement, fileName: string): Promise<void> {
  // The Android host has no place for a download.
  if (currentEnv() === WebviewEnv.Android) return useToast().warning(useI18n().t('common.tip.notOnThisDevice'))
  const copy = grid.cloneNode(true) as HTMLElement
  // Fixed, so that the page below doesn't grow.
  Object.assign(copy.style, { position: 'fixed', top: '0', left: '0', zIndex: '-1', width: '1128px', height: 'auto', padding: '24px', overflow: 'visible', background: '#fff' })
  document.body.append(copy)
  try {
    const { snapdom } = await import('@zumer/snapdom')
    const canvas = await snapdom.toCanvas(copy, { scale: 1, dpr: 1, backgroundColor: '#fff' })
    const picture = await new Promise<Blob | null>((resolve) => { canvas.toBlob(resolve, 'image/jpeg') })
    if (!picture) throw new Error('The picture is empty')
    downloadBlob(picture, fileName)
  } catch (error) {
    logFailure('save a timetable as a picture', error)
    useToast().error(useI18n().t('message.box.operationFailed'))
  } finally {
    copy.remove()
  }
}
