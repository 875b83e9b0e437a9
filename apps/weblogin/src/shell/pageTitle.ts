import { computed, watch } from 'vue'
import type { Router } from 'vue-router'
import type { i18n } from './locale/i18n'
import { preferences } from './preferences/preferences'

/**
 * Keeps the page's title to the route's. It is set when it changes, not whenever a preference does: the sign-in
 * screen names the product there.
 */
export function followPageTitle(router: Router, { global }: typeof i18n): void {
  const title = computed(() => {
    const routeTitle = router.currentRoute.value.meta.title
    return routeTitle ? `${global.t(routeTitle)} - ${preferences.app.name}` : preferences.app.name
  })
  watch(title, (text) => {
    if (preferences.app.dynamicTitle) document.title = text
  }, { immediate: true })
}
