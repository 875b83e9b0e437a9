/**
 * Toasts and boxes load behind the first screen. Start-up asks for them as soon as the page rests, so that
 * they are there when the network isn't.
 */
export const loadFeedback = () => import('./feedbackKit')
