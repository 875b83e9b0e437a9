import type { LogicFlow } from '@logicflow/core'
import { arrows } from '../shapes/arrows'
import { edges } from '../shapes/edges'
import { pictureNodes } from '../shapes/pictureNodes'
import { shapes } from '../shapes/shapes'
import { ChemistryText, formulaElements, scriptElements, signElements, Yuansu } from './chemistryElements'
import { installGroups, MyGroup } from './MyGroup'

/** All that a chemistry drawing may hold. The general shapes aren't in the palette; they come with stored drawings. */
export function registerCustomElement(canvas: LogicFlow): void {
  installGroups(canvas)
  const ownShapes = shapes.map((shape) => (shape.type === ChemistryText.type ? ChemistryText : shape))
  canvas.batchRegister([
    ...scriptElements, ...formulaElements, MyGroup, Yuansu, ...ownShapes, ...signElements, ...arrows, ...pictureNodes, ...edges,
  ] as LogicFlow.RegisterConfig[])
}
