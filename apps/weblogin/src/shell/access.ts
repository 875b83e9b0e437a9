import type { Directive } from 'vue'
import { preferences } from './preferences/preferences'
import { useAccessStore } from './stores/access'
import { useUserStore } from './stores/user'

const holds = (held: string[], wanted: string[]) => wanted.some((value) => held.includes(value))

export function useAccess() {
  return {
    hasAccessByRoles: (roles: string[]) => holds(useUserStore().userRoles, roles),
    hasAccessByCodes: (codes: string[]) => holds(useAccessStore().accessCodes, codes),
    toggleAccessMode() {
      preferences.app.accessMode = preferences.app.accessMode === 'frontend' ? 'backend' : 'frontend'
    },
  }
}

/** `v-access="'CODE'"` or `v-access:role="['teacher']"`: without the right, the element leaves the page at its mount. */
export const accessDirective: Directive<HTMLElement, string | string[] | undefined> = {
  mounted(element, { value, arg }) {
    if (value === undefined || value === '') return
    const { hasAccessByRoles, hasAccessByCodes } = useAccess()
    const isAllowed = arg === 'role' && preferences.app.accessMode === 'frontend' ? hasAccessByRoles : hasAccessByCodes
    if (!isAllowed([value].flat())) element.remove()
  },
}
