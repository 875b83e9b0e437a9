/*
 * Draws the list of choices for a suggestion and keeps it beside the text. Each popup has its own
 * renderer, which onStart creates, onUpdate feeds and close takes away.
 */
import type { SuggestionOptions, SuggestionProps } from '@tiptap/suggestion'
import { VueRenderer } from '@tiptap/vue-3'
import SuggestionList, { type Choice } from './SuggestionList.vue'

const shown = ({ items, command, loading }: SuggestionProps<Choice, Choice>) => ({ items, command, loading })

/** Shows the choices under the text that asked for them. */
export const suggestionPopup: SuggestionOptions<Choice, Choice>['render'] = () => {
  let renderer: VueRenderer | undefined

  // Needs the element in the page, since its height counts. With a box from 480 to 500 and a list
  // 200 high, a window of 720 has room below (708 < 720) and gives top 506; one of 700 gives
  // bottom 226.
  function place({ clientRect }: SuggestionProps<Choice, Choice>): void {
    const box = clientRect?.()
    const element = renderer?.element as HTMLElement | null | undefined
    if (!box || !element) return
    const fitsBelow = box.bottom + element.offsetHeight + 8 < innerHeight
    element.style.cssText = `position:fixed;z-index:20;left:${box.left}px;${fitsBelow ? `top:${box.bottom + 6}px` : `bottom:${innerHeight - box.top + 6}px`}`
  }

  // May run twice, by Escape and again by onExit; the second time finds no renderer.
  function close(): void {
    renderer?.element?.remove()
    renderer?.destroy()
    renderer = undefined
  }

  return {
    onStart(props) {
      renderer = new VueRenderer(SuggestionList, { props: shown(props), editor: props.editor })
      if (renderer.element) document.body.append(renderer.element)
      place(props)
    },
    onUpdate(props) {
      renderer?.updateProps(shown(props))
      place(props)
    },
    onKeyDown({ event }) {
      if (event.key === 'Escape') {
        close()
        return true
      }
      // False leaves the key to the editor.
      return (renderer?.ref as { onKeyDown(event: KeyboardEvent): boolean } | null | undefined)?.onKeyDown(event) ?? false
    },
    onExit: close,
  }
}
