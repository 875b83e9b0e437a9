import { onScopeDispose, type Ref, ref } from 'vue'

/** Whether a menu is open; a press anywhere else and Escape close it. */
export function useMenu(root: Readonly<Ref<HTMLElement | null>>): Ref<boolean> {
  const isOpen = ref(false)
  const closeOutside = (event: Event) => {
    if (!root.value?.contains(event.target as Node)) isOpen.value = false
  }
  const closeOnEscape = ({ key }: KeyboardEvent) => {
    if (key === 'Escape') isOpen.value = false
  }
  document.addEventListener('pointerdown', closeOutside, true)
  document.addEventListener('keydown', closeOnEscape)
  onScopeDispose(() => {
    document.removeEventListener('pointerdown', closeOutside, true)
    document.removeEventListener('keydown', closeOnEscape)
  })
  return isOpen
}
