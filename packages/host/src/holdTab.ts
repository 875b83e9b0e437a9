import { findHostKind, outerWindow } from './index'

/**
 * Has a browser ask before it closes or reloads the tab while something isn't saved, until the answered function is
 * called. A tab is closed in passing; a host asks the page to save, and closes its window by a button of its own.
 */
export function holdTab(isUnsaved: () => boolean = () => true): () => void {
  const ask = (event: BeforeUnloadEvent) => {
    if (!findHostKind() && isUnsaved()) event.preventDefault()
  }
  outerWindow.addEventListener('beforeunload', ask)
  return () => outerWindow.removeEventListener('beforeunload', ask)
}
