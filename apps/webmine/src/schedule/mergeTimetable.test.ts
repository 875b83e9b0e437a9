import { expect, it } from 'vitest'
import { mergeTimetable } from './mergeTimetable'

it('makes one week of the lists of all classes', () => {
  const items = [
    { clazzName: '三年级1班', workAndRestQuantum: '10:00-10:40', week1: '语文-李老师', week3: '语文' },
    { clazzName: '三年级2班', workAndRestQuantum: '08:00-08:40', week1: '阅读' },
    { clazzName: '三年级2班', workAndRestQuantum: '10:00-10:40', week2: '写字-第2周-单', week3: '班会' },
  ]
  const periods = mergeTimetable(items)
  expect(periods.map(({ workAndRestQuantum, days }) => [workAndRestQuantum, days.map((lesson) => lesson && `${lesson.clazzName} ${lesson.subject}`)])).toEqual([
    ['10:00-10:40', ['三年级1班 语文', '三年级2班 写字', '三年级2班 班会', undefined, undefined, undefined, undefined]],
    ['08:00-08:40', ['三年级2班 阅读', undefined, undefined, undefined, undefined, undefined, undefined]],
  ])
  const colors = mergeTimetable(Array.from({ length: 7 }, (_, index) => ({ clazzName: `${index}`, workAndRestQuantum: `${index}`, week1: 'x' }))).map(({ days }) => days[0]!.color)
  expect(new Set(colors).size).toBe(6)
  expect(colors[6]).toBe(colors[0])
})
