import type { RouteLocationNormalizedLoaded } from 'vue-router'

/** What a page belongs to: the page above, or the page itself where that one has no name. */
export function titleOfSpace({ matched, meta }: RouteLocationNormalizedLoaded): string {
  return String(matched.at(-2)?.meta.title ?? meta.title ?? '')
}
