import { ElLoading } from 'element-plus'
import './fullScreenLoading.css'

let mask: ReturnType<typeof ElLoading.service> | undefined

/** Covers the page until `hideFullScreenLoading`; a second call takes the first one's place. No page needs it at present. */
export function showFullScreenLoading(text: string): void {
  hideFullScreenLoading()
  mask = ElLoading.service({
    text,
    lock: true,
    fullscreen: true,
    background: 'rgba(0, 0, 0, 0.7)',
    customClass: 'full-screen-loading',
  })
}

export function hideFullScreenLoading(): void {
  mask?.close()
  mask = undefined
}
