import type { InjectionKey, Ref } from 'vue'

/** The dialog around a component. Popovers belong into it: outside they would never get the focus. */
export const dialogElementKey: InjectionKey<Readonly<Ref<HTMLElement | undefined>>> = Symbol('dialog')
