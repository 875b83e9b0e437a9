import { onScopeDispose } from 'vue'

/** Other tabs and devices of the teacher change the same things, and the windows of hosts can't be loaded anew. */
export function onReturn(renew: () => void): void {
  const look = () => { if (!document.hidden) renew() }
  document.addEventListener('visibilitychange', look)
  onScopeDispose(() => document.removeEventListener('visibilitychange', look))
}
