import { currentEnv } from '../shell/host/callHost'

let holds = 0

function ask(event: BeforeUnloadEvent): void {
  event.preventDefault()
  // Older browsers go by this alone.
  event.returnValue = true
}

/**
 * Has the browser ask before it closes or reloads the tab, until the answered function is called. A tab is closed in
 * passing, a host's window by its own button.
 */
export function holdTab(): () => void {
  if (currentEnv()) return () => {}
  if (++holds === 1) window.addEventListener('beforeunload', ask)
  return () => {
    if (--holds === 0) window.removeEventListener('beforeunload', ask)
  }
}
