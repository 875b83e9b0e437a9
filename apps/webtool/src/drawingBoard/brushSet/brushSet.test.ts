import type { Canvas } from 'fabric'
import { expect, it, vi } from 'vitest'
import { library } from '../drawingLibrary'

const { InkBrush, MarkerBrush, Point, ShadedBrush, Stroke, util } = library

/** A canvas whose top surface only counts what is drawn on it. */
function createCanvas() {
  const calls = { stroke: vi.fn<() => void>(), fill: vi.fn<() => void>(), moveTo: vi.fn<(x: number, y: number) => void>() }
  // Any method that is not counted does nothing, while values that a brush sets, such as
  // lineWidth, are kept on the target and can be read back.
  const contextTop = new Proxy<Record<string, unknown>>({ globalAlpha: 1, ...calls }, {
    get: (target, name: string) => (name in target ? target[name] : () => {}),
  })
  return { ...calls, canvas: { contextTop, fire: vi.fn<() => void>(), add: vi.fn<() => void>() } as unknown as Canvas }
}

it.each([
  ['#abc', [170, 187, 204, 1]],
  ['#abcd', [170, 187, 204, 221 / 255]],
  ['#01020380', [1, 2, 3, 128 / 255]],
  ['TRANSPARENT', [0, 0, 0, 0]],
  ['rgb(1,2,3)', [1, 2, 3, 1]],
  ['rgba(1, 2, 3, 0.5)', [1, 2, 3, 0.5]],
  ['', undefined],
])('reads the colour "%s"', (text, values) => {
  expect(util.colorValues(text)).toEqual(values)
})

it('keeps numbers in their range', () => {
  // The first call gives 1 + 0 * 69 = 1, the second 0 + 0.5 * 1 = 0.5.
  vi.spyOn(Math, 'random').mockReturnValueOnce(0).mockReturnValueOnce(0.5)
  expect([util.getRandom(70, 1), util.getRandom()]).toEqual([1, 0.5])
  // A lower limit that is not a number counts as 0, which is why 'least' leaves the 2 alone.
  expect([util.clamp(5, 3), util.clamp(-1, 3), util.clamp(2, 3, 'least')]).toEqual([3, 0, 2])
})

it('draws ink with many hairs, thinner the faster it moves, and splashes only when it flies', () => {
  const { canvas, stroke, fill } = createCanvas()
  const brush = new InkBrush(canvas, { width: 30, color: '#000', opacity: 1 })
  vi.spyOn(Math, 'random').mockReturnValue(0.5)
  brush.onMouseDown(new Point(0, 0))
  brush.onMouseMove(new Point(30, 0))
  expect([stroke.mock.calls.length, fill.mock.calls.length]).toEqual([26, 0])
  brush.onMouseMove(new Point(61, 0))
  expect(fill).toHaveBeenCalledTimes(6)

  const hair = new Stroke(canvas.contextTop, new Point(), 10, '#000', 30, 7)
  const widthAfter = (distance: number) => {
    hair.update(new Point(), new Point(distance, 0), distance)
    return hair._currentLineWidth
  }
  // At 22 the ink is 7 / 23, just above 0.3, so the factor is 0.2 and the width 6; at 69 it is 7 /
  // 70 = 0.1, which gives 3.
  expect([widthAfter(22), widthAfter(69)]).toEqual([6, 3])
})

it.each([[1, 2], [30, 7], [60, 12]])('draws a marker of width %i with %i lines', (width, lines) => {
  const { canvas, moveTo } = createCanvas()
  const brush = new MarkerBrush(canvas, { width, color: '#000' })
  brush.onMouseDown(new Point(5, 5))
  brush.onMouseMove(new Point(9, 5))
  // The lines start 2 apart from the pointer's x of 5, so 7 lines begin at 5, 7 and so on up to
  // 17.
  expect(moveTo.mock.calls.map(([x]) => x)).toEqual(Array.from({ length: lines }, (_, line) => 5 + 2 * line))
})

it('shades between near points, and leaves nothing after a tap', () => {
  const { canvas, stroke } = createCanvas()
  const brush = new ShadedBrush(canvas, { width: 1, color: '#000' })
  brush.onMouseDown(new Point(0, 0))
  brush.onMouseUp()
  expect(canvas.add).not.toHaveBeenCalled()
  // The tap's point is still in the list, but its squared distance of 10000 is beyond the limit of
  // 1000, so it gets no shading line from here.
  brush.onMouseMove(new Point(100, 0))
  brush.onMouseMove(new Point(110, 0))
  // Each move draws its own line, and one to each near point, itself among them.
  expect(stroke).toHaveBeenCalledTimes(2 + 3)
})
