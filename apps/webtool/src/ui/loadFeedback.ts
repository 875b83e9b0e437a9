import { loadOnline } from '@teaching/painted/loadOnline'

/** Toasts and boxes load behind the first screen. Start-up asks for them as soon as the page rests. */
export const loadFeedback = () => loadOnline(() => import('./feedbackKit'))
