import { painted } from '.'
import { type Component, defineAsyncComponent, h } from 'vue'
import { keepLoading } from './keepLoading'

/**
 * A page that fills its layout when its code is there. The router holds a whole screen back for a page that it
 * loads itself, navigation and all. The layout is painted first: asking for the many parts of a page takes a slow
 * whiteboard longer than that.
 */
export function behindFrame(load: () => Promise<Component>, tellDeadLine: () => void): Component {
  const Page = defineAsyncComponent(async () => {
    await painted()
    return keepLoading(load, tellDeadLine)
  })
  return { render: () => h(Page) }
}
