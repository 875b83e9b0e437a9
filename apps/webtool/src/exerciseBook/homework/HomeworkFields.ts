import { showToast } from '../../shell/utils/showToast'
import type { ExerciseType, HomeworkAssignment, Id } from '../records'

/** A homework as it is filled in. Days and times stand apart, as in the pickers. */
export interface HomeworkFields {
  title: string
  startDay: string
  startTime: string
  endDay: string
  endTime: string
  clazzIds: Id[]
}

export const emptyFields = (): HomeworkFields => ({ title: '', startDay: '', startTime: '', endDay: '', endTime: '', clazzIds: [] })

/** Puts the two ends of a homework, "2026-12-24 09:05:00", into the pickers. */
export function setTimes(fields: HomeworkFields, start: string, end: string): void {
  const [startDay = '', startTime = ''] = start.split(' ')
  const [endDay = '', endTime = ''] = end.split(' ')
  Object.assign(fields, { startDay, startTime, endDay, endTime })
}

/** The homework to send, or a word about the first gap. */
export function readFields(fields: HomeworkFields, exerciseType: ExerciseType): HomeworkAssignment | undefined {
  const { title, startDay, startTime, endDay, endTime, clazzIds } = fields
  const gap = [
    [title.trim(), '请填写作业名称'],
    [startDay, '请选择作业开始日期'],
    [startTime, '请选择作业开始时间'],
    [endDay, '请选择作业结束日期'],
    [endTime, '请选择作业结束时间'],
    [clazzIds.length, '请选择班级'],
  ].find(([value]) => !value)
  if (gap) {
    showToast(String(gap[1]), 'warning')
    return undefined
  }
  return { startTime: `${startDay} ${startTime}`, endTime: `${endDay} ${endTime}`, exerciseTitle: title, clazzIds, exerciseType }
}
