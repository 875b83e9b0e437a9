import { keepLoading } from '@teaching/painted/keepLoading'

/** Toasts and boxes load behind the first screen. Start-up asks for them as soon as the page rests. */
export const loadFeedback = () => keepLoading(() => import('./feedbackKit'))
