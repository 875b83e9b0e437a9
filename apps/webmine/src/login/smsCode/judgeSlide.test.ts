import { expect, it } from 'vitest'
import { judgeSlide, type Slide } from './judgeSlide'

const good: Slide = { durationMs: 1200, moveYTrails: [300, 301], cutLeft: 150.4, correctX: 150 }

it.each<[Partial<Slide>, string]>([
  [{}, '1.2s验证成功'],
  [{ durationMs: 10_004 }, '10s验证成功'],
  [{ durationMs: 10_010 }, '验证失败,10.01s用时过长'],
  [{ moveYTrails: [300, 300] }, '验证失败,非人为操作'],
  [{ correctX: 141 }, '1.2s验证成功'],
  [{ correctX: 140 }, '验证失败'],
])('judges a slide with %j', (change, tip) => {
  expect(judgeSlide({ ...good, ...change })).toEqual({ passes: tip.endsWith('成功'), tip })
})
