import { logFailure } from '@teaching/failure-log'
import { loadAhead } from '@teaching/painted/loadAhead'
import { tellUntoldFailure } from './http/tellUntoldFailure'

/**
 * What a press does, when the first screen needs nothing of its code: that loads once the page rests, or with the
 * press. `const open = laterAction(async () => (await import('./openFile')).openFile)`
 */
export function laterAction<Args extends unknown[]>(load: () => Promise<(...args: Args) => unknown>): (...args: Args) => Promise<void> {
  loadAhead(load)
  return async (...args) => {
    const act = await load().catch((error: unknown) => {
      logFailure('load what a press does', error)
      tellUntoldFailure(error)
    })
    act?.(...args)
  }
}
