/**
 * Toasts and boxes load behind the first screen. Start-up asks for them as soon as the page rests, so that
 * they are there when the network isn't. What had to be told before they came is told when the line is back.
 */
export async function loadFeedback() {
  try {
    return await import('./feedbackKit')
  } catch (error) {
    if (navigator.onLine) throw error
    await new Promise((resolve) => window.addEventListener('online', resolve, { once: true }))
    return import('./feedbackKit')
  }
}
