import dayjs, { type Dayjs } from 'dayjs'
import { onScopeDispose, type ShallowRef, shallowRef } from 'vue'
import { clearWorkerInterval, setWorkerInterval } from '../../shell/workerTimer'

/** The present minute. Boards stay on over night, and their windows behind others. */
export function useNow(): ShallowRef<Dayjs> {
  const now = shallowRef(dayjs())
  const timer = setWorkerInterval(() => { now.value = dayjs() }, 60_000)
  onScopeDispose(() => clearWorkerInterval(timer))
  return now
}
