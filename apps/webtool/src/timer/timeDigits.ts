export type TimerType = 'countdown' | 'stopwatch'

/** The set time, or what is left of it, digit by digit. */
export interface CountdownTime {
  multiMinute: number
  minute: number
  multiSecond: number
  second: number
}

export type Digit = keyof CountdownTime

export function toSeconds({ multiMinute, minute, multiSecond, second }: CountdownTime): number {
  return (multiMinute * 10 + minute) * 60 + multiSecond * 10 + second
}

export function toDigits(seconds: number): CountdownTime {
  const [minutes, rest] = [Math.floor(seconds / 60), seconds % 60]
  return { multiMinute: Math.floor(minutes / 10), minute: minutes % 10, multiSecond: Math.floor(rest / 10), second: rest % 10 }
}

/** Goes on from the top at 0. */
export function increase(time: CountdownTime, digit: Digit): CountdownTime {
  const count = digit === 'multiSecond' ? 6 : 10
  return { ...time, [digit]: (time[digit] + 1) % count }
}

export function decrease(time: CountdownTime, digit: Digit): CountdownTime {
  return { ...time, [digit]: Math.max(0, time[digit] - 1) }
}

/** Hours, minutes and seconds, each with two digits at least. */
export function stopwatchDigits(seconds: number): string[] {
  return [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60), seconds % 60].map((part) => String(part).padStart(2, '0'))
}
