import { onMounted, onScopeDispose } from 'vue'
import { getWebviewEnv } from '../shell/host'
import { WebviewEnv } from '../shell/host/rawHost'

interface Stage {
  w?: number
  h?: number
  /** The one kind of host whose window needs it, or all. */
  env?: WebviewEnv | 'all'
  /** How far it grows in a larger window. */
  max?: number
}

/** How much larger or smaller than the stage the window is. */
export function stageZoom({ w = 1920, h = 1080, max = Number.POSITIVE_INFINITY }: Stage = {}): number {
  const width = window.innerWidth || document.documentElement.clientWidth || document.body.clientWidth
  const height = window.innerHeight || document.documentElement.clientHeight || document.body.clientHeight
  return Math.min(width / w, height / h, max)
}

/** Zooms a stage of fixed size to fill the window. */
export function fitStageToWindow(selector = 'body', { env = WebviewEnv.Android, ...stage }: Stage = {}): void {
  if (env !== 'all' && getWebviewEnv() !== env) return
  document.querySelector<HTMLElement>(selector)?.style.setProperty('zoom', String(stageZoom(stage)))
}

/** The same from now on, whatever the window's size becomes. */
export function useFittedStage(selector: string, stage: Stage): void {
  const fit = () => fitStageToWindow(selector, stage)
  onMounted(() => {
    fit()
    window.addEventListener('resize', fit)
  })
  onScopeDispose(() => window.removeEventListener('resize', fit))
}
