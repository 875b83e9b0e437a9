import type { LocationQuery, Router } from 'vue-router'

/** One step back, or to the page above when this window has begun here. */
export function goBack(router: Router, pageAbove: string, query?: LocationQuery): void {
  if (history.state?.back) router.back()
  else if (router.hasRoute(pageAbove)) void router.replace({ name: pageAbove, query })
}
