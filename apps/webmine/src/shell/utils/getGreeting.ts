import { useI18n } from '../locale/LocaleManager'

/** Each greeting with the hour at which it ends. */
const greetings = [
  [6, 'earlyMorning'],
  [9, 'morning'],
  [12, 'earlyAfternoon'],
  [14, 'noon'],
  [17, 'afternoon'],
  [19, 'evening'],
  [22, 'night'],
  [24, 'lateNight'],
] as const

export function getGreeting(hour: number): string {
  return useI18n().t(`workbench.greeting.${greetings.find(([end]) => hour < end)![1]}`)
}
