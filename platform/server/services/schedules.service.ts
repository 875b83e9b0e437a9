/*
 * Keeps a teacher's events and to-dos, both in the one schedule that belongs to the user id in the
 * request's world. Requests are turned into stored records on the way in and renamed into the
 * page's fields on the way out. Events may repeat, so reading one gives a series and one
 * occurrence of it. To-dos are a root matter with steps, and those that belong to an event take
 * their times from its series.
 */
import type { Exchange } from '../exchange.ts'
import { defineService, newSystem } from '../service.ts'
import type { Teacher } from '../store/accounts.ts'
import { resources } from '../store/resources.ts'
import { schedules } from '../store/schedules.ts'
import type { EventRecord, Schedule } from '../store/schedules/Schedule.ts'
import { isDone, type Matter, type Todo } from '../store/schedules/Todo.ts'
import { withAccessToken } from '../store/signedIn.ts'
import { driveRecord } from './drive/driveRecord.ts'

interface Accessory {
  resourceId?: number | string
  bizType?: number
  filePath?: string
}

/** A file gets an id of its own, a reference what its resource tells. */
function storeAccessories({ world, ...exchange }: Exchange, teacher: Teacher, list: Accessory[] = []): unknown[] {
  return list.map((item) => {
    // An attachment whose id isn't in the teacher's drive is treated as a file. One that already
    // has an id keeps it, so saving an event again doesn't rename its files; bizType is 1 unless
    // the item brings its own.
    const resource = resources(world).driveOf(teacher.userId).get(Number(item.resourceId))
    if (!resource) return { bizType: 1, ...item, resourceId: item.resourceId ?? `file${schedules(world).of(teacher.userId).newId()}` }
    const { resourceName, filePath, fileSize, fileSuffix } = driveRecord({ world, ...exchange } as Exchange, teacher.userId, resource)
    return { resourceName, filePath, fileSize, fileSuffix, resourceId: item.resourceId, bizType: item.bizType }
  })
}

/**
 * Brings the form's loose values into one shape: "1,3" becomes the days [1, 3], an empty selection
 * becomes no days, and a step of 0 or none becomes 1. Of the end time only the ten characters of
 * the date are kept.
 */
function readEvent(exchange: Exchange, teacher: Teacher): EventRecord {
  const { title, startTime, warnTime, remark = '', accessoryList, selectAgenda, repetitionType, repetitionTime, selectDate = '', endTime = '' } = exchange.body
  return {
    fields: { title, start: startTime, end: warnTime, remark, accessoryList: storeAccessories(exchange, teacher, accessoryList) },
    repetition: {
      type: String(repetitionType),
      step: Number(repetitionTime) || 1,
      days: String(selectDate).split(',').filter(Boolean).map(Number),
      lastDay: String(endTime).slice(0, 10),
    },
    isTodo: selectAgenda === '2',
  }
}

/**
 * States go out as the numbers 1 and 2, but come in as texts, where "2" means done.
 */
const matter = ({ id, name, isDone: done }: Matter) => ({ matterId: id, matterName: name, matterState: done ? 2 : 1 })

/** A to-do of an event has the times of its next occurrence. */
function timesOf({ series, warnTime, endTime }: Todo) {
  // Falls back to the to-do's own times if it has no series or the series has no further
  // occurrence.
  const next = series?.next()
  return next ? { warnTime: next.start, endTime: next.end } : { warnTime, endTime }
}

/**
 * Sets the named matters of one to-do to done or not done, and tells whether that to-do exists. An
 * unknown one changes nothing, and the route still answers with success, carrying false.
 */
function tick(schedule: Schedule, { matterIds, matterState, userScheduleId }: { matterIds: unknown[]; matterState: string; userScheduleId: string }): boolean {
  const todo = schedule.todos.find(({ id }) => id === userScheduleId)
  if (!todo) return false
  const ids = new Set(matterIds.map(Number))
  for (const item of [todo.root, ...todo.steps]) if (ids.has(item.id)) item.isDone = matterState === '2'
  // Has to follow the loop: with steps, the root's state is worked out anew and replaces what the
  // loop may have set on it.
  if (todo.steps.length) todo.root.isDone = isDone(todo)
  return true
}

/**
 * The same code means different things in the two tables: 1 edits a single occurrence but deletes
 * the whole series. An unknown code falls back to the single occurrence in both.
 */
const editScopes: Record<string, 'this' | 'following'> = { 1: 'this', 2: 'following' }
const deleteScopes: Record<string, 'all' | 'this' | 'following'> = { 1: 'all', 2: 'this', 3: 'following' }

/** The teacher's calendar and to-dos. */
export default defineService({
  base: '/services/gateway/api/resource/user/schedule',
  routes: {
    'POST /addSchedule': withAccessToken((exchange, teacher) => {
      const { world, body } = exchange
      const schedule = schedules(world).of(teacher.userId)
      // The times are compared as texts, which gives their order as long as both have the same
      // format with leading zeros. Equal times are accepted.
      if (!body?.title || body.startTime > body.warnTime) return newSystem.refusal('日程的时间不正确')
      const record = readEvent(exchange, teacher)
      if (!body.id) schedule.add(record)
      else if (!schedule.change(body.id, record, editScopes[body.editScheduleType] ?? 'this')) return newSystem.refusal('日程不存在')
      return newSystem.success()
    }),

    'GET /getScheduleInfo': withAccessToken(({ world, query }, teacher) => {
      const found = schedules(world).of(teacher.userId).find(query.get('id') ?? '')
      if (!found) return newSystem.refusal('日程不存在')
      const { series: { repetition, isTodo }, occurrence: { title, start, end, remark, accessoryList } } = found
      // Title and times are those of the occurrence found, the repetition that of its series. Type
      // 1 goes without the repetition fields. The midnight added to the last day is cut off again
      // by readEvent when the form is sent back.
      return newSystem.success({
        title, startTime: start, warnTime: end, remark, accessoryList,
        selectAgenda: isTodo ? 2 : 1,
        repetitionType: Number(repetition.type),
        ...(repetition.type !== '1' && { repetitionTime: repetition.step, selectDate: repetition.days.join(','), endTime: `${repetition.lastDay} 00:00:00` }),
        authorName: teacher.userName,
        authorIconPath: teacher.userIconPath,
      })
    }),

    'GET /getScheduleListByTime': withAccessToken(({ world, query }, teacher) => {
      const day = query.get('dateTime') ?? ''
      return newSystem.success(schedules(world).of(teacher.userId).between(day, day).map(({ id, title, start, end }) => ({ id, title, startTime: start, warnTime: end })))
    }),

    'GET /getScheduleLabel': withAccessToken(({ world, query }, teacher) => {
      const [first, last] = [query.get('startTime') ?? '', query.get('endTime') ?? '']
      const found = schedules(world).of(teacher.userId).between(first, last)
      const days = new Set<string>()
      // Marks every day an event touches, so one from the 30th to the 1st marks each day between
      // as well. Stepping from noon to noon in UTC moves the date by exactly one day, whatever the
      // server's time zone.
      for (const { start, end } of found) {
        for (let time = new Date(`${start.slice(0, 10)}T12:00:00Z`); time.toISOString().slice(0, 10) <= end.slice(0, 10); time = new Date(time.getTime() + 86_400_000)) {
          days.add(time.toISOString().slice(0, 10))
        }
      }
      // An event may begin before the range or end after it, so its outer days are cut off here.
      // The set holds days in the order of the events, hence the sorting.
      return newSystem.success([...days].filter((day) => day >= first && day <= last).sort())
    }),

    'POST /delUserSchedule': withAccessToken(({ world, body }, teacher) => {
      const schedule = schedules(world).of(teacher.userId)
      const { id, delType } = body as { id: string; delType: string }
      // To-dos and events share this route. A to-do is looked for first and goes as a whole,
      // without regard to delType.
      const todo = schedule.todos.find((each) => each.id === id)
      if (todo) schedule.todos = schedule.todos.filter((each) => each !== todo)
      else if (!schedule.remove(id, deleteScopes[delType] ?? 'this')) return newSystem.refusal('日程不存在')
      return newSystem.success()
    }),

    'POST /addUserSchedule': withAccessToken((exchange, teacher) => {
      const { world, body } = exchange
      const schedule = schedules(world).of(teacher.userId)
      const [root] = body.matterList as [{ matterName: string; matterState: string; matterList: { matterName: string; matterState: string }[] }]
      const known = schedule.todos.find(({ id }) => id === body.id)
      // Changing a to-do keeps the id of its root, but its steps are made anew with new ids. A
      // page must therefore load the to-do again before it ticks steps.
      const fields = {
        root: { ...schedule.newMatter(root.matterName, root.matterState === '2'), ...(known && { id: known.root.id }) },
        steps: root.matterList.map(({ matterName, matterState }) => schedule.newMatter(matterName, matterState === '2')),
        warnTime: body.warnTime,
        endTime: body.endTime,
        accessoryList: storeAccessories(exchange, teacher, body.accessoryList),
      }
      // Assigned in place, so the to-do keeps its id, its position and its series, if it has one.
      // New ones go to the front of the list.
      if (known) Object.assign(known, fields)
      else if (body.id) return newSystem.refusal('待办不存在')
      else schedule.todos.unshift({ id: `todo${schedule.newId()}`, ...fields })
      return newSystem.success(true)
    }),

    'GET /getUserScheduleInfo': withAccessToken(({ world, query }, teacher) => {
      const todo = schedules(world).of(teacher.userId).todos.find(({ id }) => id === query.get('id'))
      if (!todo) return newSystem.refusal('待办不存在')
      return newSystem.success({ ...timesOf(todo), matterTreeList: [{ ...matter(todo.root), dtoList: todo.steps.map(matter) }], accessoryList: todo.accessoryList })
    }),

    'GET /getWaitToBeDonePage': withAccessToken(({ world, query }, teacher) => {
      // State 3 asks for what is done; any other value, or none, gives what is still open.
      const wantsDone = query.get('scheduleState') === '3'
      const found = schedules(world).of(teacher.userId).todos.filter((todo) => isDone(todo) === wantsDone)
      // Who asks for more gets no more.
      const pageSize = Math.min(Number(query.get('pageSize')) || 10, 10)
      const start = ((Number(query.get('pageNum')) || 1) - 1) * pageSize
      // Two ids go out: id names the to-do and mid its root matter. Ticking needs the first as
      // userScheduleId and the second, or those of steps, in matterIds.
      const records = found.slice(start, start + pageSize).map((todo) => ({ id: todo.id, title: todo.root.name, ...timesOf(todo), mid: todo.root.id, matterList: todo.steps.map(matter) }))
      return newSystem.success({ records, total: found.length })
    }),

    'POST /updateMatter': withAccessToken(({ world, body }, teacher) => newSystem.success(tick(schedules(world).of(teacher.userId), body))),
  },
})
