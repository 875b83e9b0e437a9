import dayjs from 'dayjs'
import { computed } from 'vue'
import { useLoaded } from '../../shell/http/useLoaded'
import { getScheduleListByTime } from '../scheduleApi'
import type { ScheduleDayItem } from './timeline'

function split(time: string): ScheduleDayItem['start'] {
  const [date = '', ofDay = ''] = time.split(' ')
  return { date, time: ofDay }
}

const isOverNight = ({ start, end }: ScheduleDayItem) => !dayjs(start.date).isSame(end.date, 'day')

/** The events of the selected day. Those of another day never stand under it. */
export function useDayEvents(selectedDay: () => string) {
  const { data, state, reload } = useLoaded('load the events of a day', async () => {
    const day = selectedDay()
    const rows = (await getScheduleListByTime(day)).data ?? []
    const items = rows.map(({ id, title, startTime, warnTime }): ScheduleDayItem => ({ id, title, start: split(startTime), end: split(warnTime) }))
    return { day, items: items.toSorted((one, other) => `${one.start.date} ${one.start.time}`.localeCompare(`${other.start.date} ${other.start.time}`)) }
  }, { day: '', items: [] as ScheduleDayItem[] })

  /** After a failed reload the same day keeps its events; another day has none yet. */
  const items = computed(() => (data.value.day === selectedDay() ? data.value.items : undefined))
  return {
    state,
    reload,
    items,
    scheduleList: computed(() => (items.value ?? []).filter((item) => !isOverNight(item))),
    interDayScheduleList: computed(() => (items.value ?? []).filter(isOverNight)),
  }
}
