import { moveFocus } from '@teaching/arrow-keys'
import { singlePress } from '@teaching/press/singlePress'
import { nextTick, onScopeDispose, type Ref, ref, watch } from 'vue'

/**
 * Whether a menu is open; a press anywhere else, Escape and Tab out of it close it. Where a control with
 * `aria-expanded` opens the entries behind it, arrows lead into them and from one to the next, and Escape leads back.
 */
export function useMenu(root: Readonly<Ref<HTMLElement | null>>): Ref<boolean> {
  const isOpen = ref(false)
  const closeOutside = (event: Event) => {
    if (!root.value?.contains(event.target as Node)) isOpen.value = false
  }
  // By now the key is over what it has led to.
  const closeOnTab = (event: KeyboardEvent) => { if (event.key === 'Tab') closeOutside(event) }
  const opener = () => root.value?.querySelector<HTMLElement>('[aria-expanded]:not([aria-haspopup=dialog])')
  const entries = () => [...opener()?.nextElementSibling?.querySelectorAll<HTMLElement>('button:not(:disabled)') ?? []]

  const closeOnEscape = ({ key }: KeyboardEvent) => {
    if (key !== 'Escape' || !isOpen.value) return
    if (entries().includes(document.activeElement as HTMLElement)) opener()!.focus()
    isOpen.value = false
  }

  async function press(event: KeyboardEvent): Promise<void> {
    if (event.isComposing || event.target !== opener()) return void (isOpen.value && moveFocus(event, entries()))
    if (event.key !== 'ArrowDown' && event.key !== 'ArrowUp') return
    event.preventDefault()
    isOpen.value = true
    await nextTick()
    entries().at(event.key === 'ArrowDown' ? 0 : -1)?.focus()
  }

  watch(root, (element, _before, onCleanup) => {
    element?.addEventListener('keydown', press)
    // The second press of two would close it again.
    element?.querySelectorAll<HTMLElement>('button[aria-expanded]').forEach(singlePress)
    onCleanup(() => element?.removeEventListener('keydown', press))
  }, { flush: 'post' })
  document.addEventListener('pointerdown', closeOutside, true)
  document.addEventListener('keydown', closeOnEscape)
  document.addEventListener('keyup', closeOnTab)
  onScopeDispose(() => {
    document.removeEventListener('pointerdown', closeOutside, true)
    document.removeEventListener('keydown', closeOnEscape)
    document.removeEventListener('keyup', closeOnTab)
  })
  return isOpen
}
