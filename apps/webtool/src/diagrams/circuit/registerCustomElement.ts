import type { LogicFlow } from '@logicflow/core'
import { arrows } from '../shapes/arrows'
import { edges } from '../shapes/edges'
import { pictureNodes } from '../shapes/pictureNodes'
import { shapes } from '../shapes/shapes'
import { circuitElements } from './circuitElements'

/** All that a circuit may hold. The shapes aren't in the palette; they come with stored drawings. */
export function registerCustomElement(canvas: LogicFlow): void {
  canvas.batchRegister([...circuitElements, ...shapes, ...arrows, ...pictureNodes, ...edges] as LogicFlow.RegisterConfig[])
}
