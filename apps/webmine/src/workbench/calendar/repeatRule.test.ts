/*
 * Checks how repetition rules are read from records, written back, put into words and compared
 * with the start of an event.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { LocaleManager } from '../../shell/locale/LocaleManager'
import { RepeatMode, type ScheduleDetail } from '../scheduleRecords'
import { endsBefore, noRepetition, readRepeatRule, repeatText, writeRepeatRule } from './repeatRule'

/**
 * Fills up the detail; readRepeatRule uses none of these fields.
 */
const stored = { title: '', startTime: '', warnTime: '', selectAgenda: 1 }

beforeEach(() => setActivePinia(createPinia()))

// Values come back in one form: codes as strings, an empty or null repetitionTime as '1', a bare
// end day with 00:00:00. A null selectDate is left out.
it.each([
  [{ repetitionType: 1 }, { repetitionType: '1' }],
  [{ repetitionType: 5, repetitionTime: null, selectDate: null, endTime: '2027-01-31' }, { repetitionType: '5', repetitionTime: '1', endTime: '2027-01-31 00:00:00' }],
  [{ repetitionType: 2, repetitionTime: 3, endTime: '2027-01-31 00:00:00' }, { repetitionType: '2', repetitionTime: '3', endTime: '2027-01-31 00:00:00' }],
  [{ repetitionType: 3, repetitionTime: '', selectDate: '1,3', endTime: '2027-01-31' }, { repetitionType: '3', repetitionTime: '1', selectDate: '1,3', endTime: '2027-01-31 00:00:00' }],
])('gives the stored rule %j back as it was', (record, expected) => {
  expect(writeRepeatRule(readRepeatRule({ ...stored, ...record } as ScheduleDetail))).toEqual(expected)
})

it.each([
  ['zh-CN', RepeatMode.DAY, '每3 天'],
  ['zh-CN', RepeatMode.WEEK, '每1、3'],
  ['en-US', RepeatMode.DAY, 'Every 3 day'],
  ['en-US', RepeatMode.MONTH, 'On the 1、3'],
])('says the rule in %s: %s', async (locale, dateMode, text) => {
  // Awaited, so that the locale has changed before the text is built.
  await LocaleManager.getInstance().changeLocale(locale)
  // Step and days are both set each time: the day rule reads the 3, the week and month rules read
  // 1 and 3. Without weekdayName the weekdays stay numbers.
  expect(repeatText({ ...noRepetition, dateMode, stepNum: 3, range: [1, 3] })).toBe(text)
})

it('knows a rule that leaves no day for the event', () => {
  const rule = { ...noRepetition, dateMode: RepeatMode.DAY, endDate: '2026-12-24' }
  expect(endsBefore(rule, '2026-12-25 08:00:00')).toBe(true)
  // The last day still counts, since the days are compared without their times and have to differ.
  expect(endsBefore(rule, '2026-12-24 08:00:00')).toBe(false)
  // With no end day, or no repetition as in the next case, there is nothing to exceed.
  expect(endsBefore({ ...rule, endDate: '' }, '2026-12-25 08:00:00')).toBe(false)
  expect(endsBefore({ ...rule, dateMode: RepeatMode.NONE }, '2026-12-25 08:00:00')).toBe(false)
})
