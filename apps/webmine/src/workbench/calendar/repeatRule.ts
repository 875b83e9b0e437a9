import { useI18n } from '../../shell/locale/LocaleManager'
import { joinWords } from '../joinWords'
import { RepeatMode, type ScheduleDetail, type ScheduleRecord } from '../scheduleRecords'

export interface RepeatRule {
  dateMode: RepeatMode
  /** Every so many days, weeks, months or years. */
  stepNum: number | undefined
  /** Weekdays from 1 for Monday to 7 for Sunday, or days of the month. */
  range: number[]
  /** The last day of repetition, "YYYY-MM-DD". */
  endDate: string
}

export const noRepetition: RepeatRule = { dateMode: RepeatMode.NONE, stepNum: 1, range: [], endDate: '' }

export function readRepeatRule({ repetitionType, repetitionTime, selectDate, endTime }: ScheduleDetail): RepeatRule {
  const dateMode = Object.values(RepeatMode).find((mode) => mode === String(repetitionType)) ?? RepeatMode.NONE
  return {
    dateMode,
    stepNum: (repetitionTime ?? '') === '' ? 1 : Number(repetitionTime),
    range: selectDate ? selectDate.split(',').map(Number) : [],
    // Some services keep a day with its time.
    endDate: endTime?.slice(0, 10) ?? '',
  }
}

export function writeRepeatRule({ dateMode, stepNum, range, endDate }: RepeatRule): Pick<ScheduleRecord, 'repetitionType' | 'repetitionTime' | 'selectDate' | 'endTime'> {
  if (dateMode === RepeatMode.NONE) return { repetitionType: dateMode }
  const hasDays = dateMode === RepeatMode.WEEK || dateMode === RepeatMode.MONTH
  return {
    repetitionType: dateMode,
    repetitionTime: String(stepNum),
    ...(endDate && { endTime: `${endDate} 00:00:00` }),
    ...(hasDays && { selectDate: range.join(',') }),
  }
}

/** Such an event would never take place. */
export function endsBefore({ dateMode, endDate }: RepeatRule, start: string): boolean {
  return dateMode !== RepeatMode.NONE && endDate !== '' && endDate < start.slice(0, 10)
}

/** The rule in words. Whoever has no names for weekdays shows their numbers. */
export function repeatText({ dateMode, stepNum, range }: RepeatRule, weekdayName: (day: number) => string = String): string {
  const { t } = useI18n('workbench.form')
  const every = (unit: string) => joinWords(t('every'), `${stepNum} ${t(unit)}`)
  const days = Boolean(stepNum && range.length)
  switch (dateMode) {
    case RepeatMode.DAY:
      return stepNum ? every('day') : t('daily')
    case RepeatMode.WEEK:
      return days ? joinWords(t('every'), range.map((day) => weekdayName(day)).join('、')) : t('weekly')
    case RepeatMode.MONTH:
      return days ? joinWords(t('onThe'), range.join('、')) : t('monthly')
    case RepeatMode.YEAR:
      return stepNum ? every('year') : t('yearly')
    default:
      return t('doesNotRepeat')
  }
}
