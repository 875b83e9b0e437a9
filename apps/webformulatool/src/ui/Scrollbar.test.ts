import { expect, it } from 'vitest'
import type { FormulaEditor, ScrollbarUpdateHandler } from '../engine/index.ts'
import { Scrollbar } from './Scrollbar.ts'

/** The desktop's canvas is narrower than the track of its scrollbar. */
const canvasWidth = 878
const trackWidth = 958

type Operation = (...args: unknown[]) => unknown

function openScrollbar() {
  const [container, canvas] = [document.createElement('div'), document.createElement('div')]
  // Without layout the two buttons measure 0, so the track gets the whole 958.
  Object.defineProperty(container, 'offsetWidth', { value: trackWidth })
  canvas.getBoundingClientRect = () => new DOMRect(0, 0, canvasWidth, 120)
  document.body.replaceChildren(container)
  const shown = { hidden: 0, cursorX: 0 }
  const services = new Map<string, Operation>([
    ['render.get.canvas.zoom', () => 1],
    ['control.get.cursor.location', () => ({ x: shown.cursorX, y: 0 })],
  ])
  const request = (name: string, ...args: unknown[]) => services.get(name)!(...args)
  const editor = {
    requestService: request,
    registerService: (name: string, provider: object, service: Record<string, Operation>) =>
      services.set(name, Object.values(service)[0]!.bind(provider)),
  }
  const scrollbar = new Scrollbar(container, canvas, editor as unknown as FormulaEditor)
  const handler: ScrollbarUpdateHandler = (left, _offset, { contentWidth, viewWidth }) => {
    shown.hidden = left * (contentWidth - viewWidth)
  }
  // Has to follow the construction, which registers this service.
  request('ui.set.scrollbar.update.handler', handler)
  return {
    scrollbar,
    shown,
    /** Shows a formula of this width with the cursor there. */
    show(width: number, cursorX: number) {
      shown.cursorX = cursorX
      // The update comes first, because the relocation works with the widths it computes.
      request('ui.update.scrollbar', width)
      request('ui.relocation.scrollbar')
    },
    mouse(type: string, part: string, clientX = 0) {
      container.querySelector(`.formula-editor-ui-${part}`)!.dispatchEvent(new MouseEvent(type, { bubbles: true, clientX }))
    },
  }
}

// At 879 the computed thumb of 1045 is longer than the track and is cut to 908, which leaves 50 to
// drag. At 90000 it would be 11 and is raised to 50.
it.each([879, 900, 949, 1100, 90_000])('scrolls from end to end of a formula %i wide', (width) => {
  const { shown, show, mouse } = openScrollbar()
  show(width, 0)
  mouse('mousedown', 'thumb')
  // The move bubbles up to the document, where Scrollbar listens, and 5000 is clamped to the end
  // of the track.
  mouse('mousemove', 'track', 5000)
  expect(shown.hidden).toBeCloseTo(width - canvasWidth)
  mouse('mousemove', 'track', -5000)
  expect(shown.hidden).toBe(0)
  mouse('mouseup', 'track')
  mouse('mousedown', 'right-button')
  expect(shown.hidden).toBeCloseTo(Math.min(150, width - canvasWidth))
})

it('keeps the cursor in view while the formula grows and shrinks', () => {
  const { shown, show } = openScrollbar()
  for (const width of [900, 1000, 1100]) {
    show(width, width - 5)
    // A precision of -1 accepts a difference below 5, which leaves room for the rounding of the
    // thumb's offset.
    expect(shown.hidden).toBeCloseTo(width - canvasWidth, -1)
  }
  show(1100, 500)
  expect(shown.hidden).toBeCloseTo(222, -1)
  // The formula loses 10 while the cursor stays in view, so what is hidden on the right stays at 0
  // and the left goes from 222 to 212.
  show(1090, 490)
  expect(shown.hidden).toBeCloseTo(212, -1)
  show(1090, 20)
  expect(shown.hidden).toBeCloseTo(20, -1)
})
