import type { Language } from 'element-plus/es/locale'
import { computed } from 'vue'
import { useI18n } from './LocaleManager'

/** The texts of the kit's own controls in the teacher's language, for `ElConfigProvider`. Elsewhere they are Chinese. */
export function useKitLocale() {
  const { locale, getLocaleMessage } = useI18n()
  return computed(() => (getLocaleMessage(locale.value) as { elementLocale?: unknown }).elementLocale as Language | undefined)
}
