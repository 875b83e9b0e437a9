import { computed } from 'vue'
import { type RepeatRule, repeatText } from './repeatRule'
import { useLocaleWeek } from './useLocaleWeek'

/** Puts rules into words, with the weekdays by their names in the teacher's language. */
export function useRepeatText() {
  const week = useLocaleWeek()
  /** From 1 for Monday to 7 for Sunday; Sunday first. */
  const weekdays = computed(() => (week.value?.names ?? []).map((name, index) => ({ value: index || 7, name })))
  return {
    weekdays,
    textOf: (rule: RepeatRule) => repeatText(rule, (day) => weekdays.value[day % 7]?.name ?? String(day)),
  }
}
