export interface Slide {
  durationMs: number
  /** Where the pointer was in all drags so far, from the top. */
  moveYTrails: number[]
  /** Where the piece was left, and where it belongs. */
  cutLeft: number
  correctX: number
}

export type SlideVerdict = { passes: boolean; tip: string }

/** Tells a person from a program: people need a moment, aren't exact, and never draw a straight line. */
export function judgeSlide({ durationMs, moveYTrails, cutLeft, correctX }: Slide): SlideVerdict {
  const seconds = Math.round(durationMs / 10) / 100
  if (seconds > 10) return { passes: false, tip: `验证失败,${seconds}s用时过长` }
  if (moveYTrails.every((y) => y === moveYTrails[0])) return { passes: false, tip: '验证失败,非人为操作' }
  if (Math.abs(Math.round(cutLeft) - correctX) >= 10) return { passes: false, tip: '验证失败' }
  return { passes: true, tip: `${seconds}s验证成功` }
}
