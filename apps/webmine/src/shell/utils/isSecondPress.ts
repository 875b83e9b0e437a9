import { doublePressMs } from '@teaching/press/doublePress'

let last = { target: '', at: -doublePressMs }

/** Whether the same thing was opened a moment ago: a double press opens one window. */
export function isSecondPress(target: string): boolean {
  const now = performance.now()
  const isSecond = target === last.target && now - last.at < doublePressMs
  if (!isSecond) last = { target, at: now }
  return isSecond
}
