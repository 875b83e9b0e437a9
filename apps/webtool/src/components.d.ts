/*
 * Lets templates type-check both icon components without importing them; registers nothing at
 * runtime.
 */
import type Icon from './ui/Icon.vue'
import type SvgIcon from './ui/SvgIcon.vue'

declare module 'vue' {
  interface GlobalComponents {
    SvgIcon: typeof SvgIcon
    Icon: typeof Icon
  }
}
