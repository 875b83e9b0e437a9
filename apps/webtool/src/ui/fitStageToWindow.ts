import { getWebviewEnv } from '../shell/host'
import { WebviewEnv } from '../shell/host/rawHost'

/** Zooms a stage of fixed size to fill the window of one kind of host. */
export function fitStageToWindow(selector = 'body', { w = 1920, h = 1080, env = WebviewEnv.Android } = {}): void {
  const stage = getWebviewEnv() === env ? document.querySelector<HTMLElement>(selector) : null
  if (!stage) return
  const width = window.innerWidth || document.documentElement.clientWidth || document.body.clientWidth
  const height = window.innerHeight || document.documentElement.clientHeight || document.body.clientHeight
  stage.style.setProperty('zoom', String(Math.min(width / w, height / h)))
}
