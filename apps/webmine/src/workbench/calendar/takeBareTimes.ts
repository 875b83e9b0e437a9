import { readTimeOfDay } from '@teaching/forms/readTimeOfDay'
import { onScopeDispose } from 'vue'

const momentFields = '.el-date-editor--datetime input'
const timeFields = '.el-date-picker__editor-wrap + .el-date-picker__editor-wrap input'

function writeOut({ target, type, key }: Event & { key?: string }): void {
  const field = target as HTMLInputElement
  if (type === 'keydown' && key !== 'Enter' || !field.matches(`${momentFields}, ${timeFields}`)) return
  const [, day = '', typed = ''] = /^(.+\s)?(\S+)$/.exec(field.value.trim()) ?? []
  const time = readTimeOfDay(typed)?.slice(0, 5)
  if (!time || time === typed || field.matches(timeFields) === Boolean(day)) return
  field.value = day + time
  field.dispatchEvent(new Event('input', { bubbles: true }))
}

/** Teachers type "0850" and "905", which the kit reads as 08:00 and as 90 hours: it gets them as "08:50" and "09:05". */
export function takeBareTimes(): void {
  // The kit's panel lies outside of the form.
  for (const type of ['change', 'keydown']) window.addEventListener(type, writeOut, true)
  onScopeDispose(() => { for (const type of ['change', 'keydown']) window.removeEventListener(type, writeOut, true) })
}
