/*
 * Defines six block arrows from two lists of corners, one pointing right and one pointing both
 * ways; the others come from mirroring these or swapping their axes. Corners run from -0.5 to 0.5
 * around the middle of the box, with y growing downwards.
 */
import type { ElementDefinition } from './ElementDefinition'
import { sized } from './shapes'
import { type Corner, polygonView } from './shapeView'

/** Where the shaft ends and how thick it is, as fractions of the box. */
const head = 0.2
/**
 * This is the distance from the middle line to either side, so the shaft takes a third of the box:
 * about 16.7 of 50 pixels.
 */
const shaft = 1 / 6

const right: Corner[] = [[head, -shaft], [head, -0.5], [0.5, 0], [head, 0.5], [head, shaft], [-0.5, shaft], [-0.5, -shaft]]
const bothWays: Corner[] = [
  [head, -shaft], [head, -0.5], [0.5, 0], [head, 0.5], [head, shaft],
  [-head, shaft], [-head, 0.5], [-0.5, 0], [-head, -0.5], [-head, -shaft],
]
const mirrored = (corners: Corner[]) => corners.map(([x, y]): Corner => [-x, y])
/**
 * Swapping the axes moves the tip from (0.5, 0) to (0, 0.5), so an arrow to the right comes to
 * point down.
 */
const upright = (corners: Corner[]) => corners.map(([x, y]): Corner => [y, x])

export const LeftArrow: ElementDefinition = { type: 'left-arrow', model: sized(80, 50), view: polygonView(mirrored(right)) }
export const RightArrow: ElementDefinition = { type: 'right-arrow', model: sized(80, 50), view: polygonView(right) }
export const HorizontalArrow: ElementDefinition = { type: 'horizontal-arrow', model: sized(80, 40), view: polygonView(bothWays) }
/**
 * Mirroring must come first: it takes the tip to (-0.5, 0), and the swap then to (0, -0.5), the
 * top. In the other order the arrow would still point down.
 */
export const UpArrow: ElementDefinition = { type: 'up-arrow', model: sized(50, 80), view: polygonView(upright(mirrored(right))) }
export const DownArrow: ElementDefinition = { type: 'down-arrow', model: sized(50, 80), view: polygonView(upright(right)) }
export const VerticalArrow: ElementDefinition = { type: 'vertical-arrow', model: sized(40, 80), view: polygonView(upright(bothWays)) }

export const arrows = [LeftArrow, RightArrow, HorizontalArrow, UpArrow, DownArrow, VerticalArrow]
