import { createWebHashHistory, type RouterHistory } from 'vue-router'

/**
 * When a page refuses to be left, the router takes back the steps that it counts by the numbers of the history's entries.
 * Those that come by address, from a bookmark or a host, have none, and teachers would land outside the app: here they
 * get theirs, before the router looks.
 */
export function createPageHistory(): RouterHistory {
  window.addEventListener('popstate', (event) => {
    if (event.state) return
    const current = location.hash.replace(/^#?\/?/, '/')
    const state = { back: null, current, forward: null, replaced: false, position: Number(pages.state.position) + 1, scroll: null }
    history.replaceState(state, '')
    Object.defineProperty(event, 'state', { value: state })
  })
  const pages = createWebHashHistory()
  return pages
}
