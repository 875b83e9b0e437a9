import { readTimeOfDay } from '@teaching/forms/readTimeOfDay'
import { retype } from '@teaching/forms/retype'
import { onScopeDispose } from 'vue'

const timeFields = '.el-date-picker__editor-wrap + .el-date-picker__editor-wrap input'

function writeOut({ target, type, key }: Event & { key?: string }): void {
  const field = target as HTMLInputElement
  if (type === 'keydown' && key !== 'Enter' || !field.matches(timeFields)) return
  const time = readTimeOfDay(field.value)?.slice(0, 5)
  if (time) retype(field, time)
}

/** Teachers type "0850" and "905", which the kit reads as 08:00 and as 90 hours: its panels get them as "08:50" and "09:05". */
export function takeBareTimes(): void {
  // A panel lies outside of its form.
  for (const type of ['change', 'keydown']) window.addEventListener(type, writeOut, true)
  onScopeDispose(() => { for (const type of ['change', 'keydown']) window.removeEventListener(type, writeOut, true) })
}
