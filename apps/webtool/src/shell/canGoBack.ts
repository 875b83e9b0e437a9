import { router } from './router'

/** Whether another screen led to this one. A host may also open it in a window of its own, with nothing before it. */
export const canGoBack = (): boolean => Boolean(router.options.history.state.back)
