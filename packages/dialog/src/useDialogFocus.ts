import { FocusPlace, isFocusNowhere, returnFocus } from '@teaching/kept-focus'
import { nextTick, onScopeDispose, provide, type Ref, watch } from 'vue'
import { dialogElementKey } from './dialogElementKey'

/** Dialogs may open one another: the last one has the word. */
const openDialogs: Ref<HTMLElement | undefined>[] = []

/**
 * What the kit's dialog leaves open. It keeps Tab inside only while the focus is there, and a pressed button loses it
 * when it is disabled or goes away; it doesn't give the focus back after a press beside the dialog; and it takes the
 * Escape that belongs to the input method, or the second half of the double click that has opened it, for its own.
 */
export function useDialogFocus(element: Ref<HTMLElement | undefined>, isOpen: Ref<boolean>, isBusy: () => boolean) {
  provide(dialogElementKey, element)
  let opener: FocusPlace | undefined
  let beforeWork: HTMLElement | null = null

  async function takeFocus(): Promise<void> {
    opener = FocusPlace.current()
    element.value!.style.transform = ''
    // The kit comes one tick later and focuses the dialog itself.
    await nextTick()
    await nextTick()
    element.value?.querySelector<HTMLElement>('[autofocus]')?.focus({ preventScroll: true })
  }

  function giveFocusBack(): void {
    const dialog = element.value
    queueMicrotask(() => {
      if (isFocusNowhere() || dialog?.contains(document.activeElement)) returnFocus(opener)
    })
  }

  function guardKeys(event: KeyboardEvent): void {
    // Who writes Chinese takes back half-typed syllables with it.
    if (event.isComposing && event.code === 'Escape') event.stopPropagation()
    if (event.key !== 'Tab' || openDialogs.at(-1) !== element || !isFocusNowhere()) return
    element.value?.focus({ preventScroll: true })
    if (event.shiftKey) event.preventDefault()
  }

  function guardClicks(event: MouseEvent): void {
    if (event.detail > 1 && event.target === element.value?.parentElement) event.stopPropagation()
  }

  function stopGuarding(): void {
    const index = openDialogs.indexOf(element)
    if (index >= 0) openDialogs.splice(index, 1)
    document.removeEventListener('keydown', guardKeys, true)
    document.removeEventListener('click', guardClicks, true)
  }

  watch(isOpen, (isNowOpen) => {
    stopGuarding()
    if (!isNowOpen) return
    openDialogs.push(element)
    document.addEventListener('keydown', guardKeys, true)
    document.addEventListener('click', guardClicks, true)
  }, { immediate: true })
  onScopeDispose(stopGuarding)

  watch(isBusy, async (isNowBusy) => {
    if (isNowBusy) {
      beforeWork = document.activeElement as HTMLElement | null
      return
    }
    await nextTick()
    if (isOpen.value && isFocusNowhere()) beforeWork?.focus({ preventScroll: true })
  })

  return { takeFocus, giveFocusBack }
}
