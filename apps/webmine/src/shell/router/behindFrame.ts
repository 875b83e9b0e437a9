import { type Component, defineAsyncComponent, h } from 'vue'

/**
 * A page that fills its layout when its code is there. The router holds a whole screen back for a page that it
 * loads itself, navigation and all.
 */
export function behindFrame(load: () => Promise<Component>): Component {
  const Page = defineAsyncComponent(load)
  return { render: () => h(Page) }
}
