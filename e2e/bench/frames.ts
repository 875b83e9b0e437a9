/** The longest time without a new frame, in frames of the display. */
export interface Smoothness {
  name: string
  longestGap: number
}

declare global {
  interface Window {
    frames_: number[]
  }
}

/** Runs in the page, before what is measured. */
export function watchFrames(): void {
  const times: number[] = []
  window.frames_ = times
  const next = (time: number) => {
    times.push(time)
    if (window.frames_ === times) requestAnimationFrame(next)
  }
  requestAnimationFrame(next)
}

/** Runs in the page, after it. */
export function longestGap(): number {
  const gaps = window.frames_.slice(1).map((time, index) => time - window.frames_[index]!)
  window.frames_ = []
  return Math.round(Math.max(...gaps) / (1000 / 60))
}
