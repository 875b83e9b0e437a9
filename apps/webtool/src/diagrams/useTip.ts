import { onScopeDispose, ref } from 'vue'

/** A short message in the middle of the page that goes by itself. */
export function useTip(defaultText: () => string) {
  const tipText = ref('')
  let timer: ReturnType<typeof setTimeout> | undefined

  function showTip(text = defaultText(), durationMs = 1000): void {
    clearTimeout(timer)
    tipText.value = text
    timer = setTimeout(() => { tipText.value = '' }, durationMs)
  }

  onScopeDispose(() => clearTimeout(timer))
  return { tipText, showTip }
}
