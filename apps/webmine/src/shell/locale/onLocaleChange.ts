import { watch } from 'vue'
import { useAppLocaleStore } from './appLocaleStore'

/** For what the services word in the teacher's language. */
export function onLocaleChange(work: () => unknown): void {
  const store = useAppLocaleStore()
  watch(() => store.getLocale, work)
}
