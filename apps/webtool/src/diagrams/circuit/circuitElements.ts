import { type LogicFlow, RectNode, RectNodeModel } from '@logicflow/core'
import { drawLabel } from '../shapes/drawLabel'
import { draw, type DrawingClass, type ElementDefinition, type NodeDataClass } from '../shapes/ElementDefinition'
import { getTextStyleFunction } from '../shapes/elementStyles'
import { placeLabel } from '../shapes/placeLabel'
import { type AnchorType, type CircuitPart, circuitParts } from './circuitParts'

const half = 32
const anchorPlaces: Record<AnchorType, [x: number, y: number]> = {
  left: [-half, 0],
  right: [half, 0],
  top: [0, -half],
  bottom: [0, half],
  'right-top': [half, -half],
  'right-bottom': [half, half],
}

const defineElement = (part: CircuitPart): ElementDefinition => ({ type: part.type, view: viewOf(part), model: modelOf(part) })

/** A part has one size for good, and wires attach to nothing but its anchors. */
function modelOf({ anchors, label = { x: 0, y: 30 }, fontSize, hasOwnStyle }: CircuitPart): NodeDataClass {
  return class extends RectNodeModel {
    override initNodeData(data: LogicFlow.NodeConfig): void {
      placeLabel(data, label)
      super.initNodeData(data)
    }

    override setAttributes(): void {
      this.width = 2 * half
      this.height = 2 * half
      this.resizable = false
    }

    override getData(): LogicFlow.NodeData {
      const data = super.getData()
      const { width: _width, height: _height, ...properties } = data.properties ?? {}
      return { ...data, properties }
    }

    override getDefaultAnchor() {
      const { x, y, id } = this
      return anchors.map((type) => {
        const [dx, dy] = anchorPlaces[type]
        return { x: x + dx, y: y + dy, type, id: type + id }
      })
    }

    /** The kit would work out a rotation at every step, and parts never turn. */
    override getMoveDistance(deltaX: number, deltaY: number): [x: number, y: number] {
      this.x += deltaX
      this.y += deltaY
      this.moveText(deltaX, deltaY)
      return [deltaX, deltaY]
    }

    override getTextStyle() {
      const style = { ...super.getTextStyle(), ...(fontSize && { fontSize }) }
      return hasOwnStyle ? getTextStyleFunction(style, this.properties) : style
    }
  }
}

function viewOf({ drawing }: CircuitPart): DrawingClass {
  // The box takes the pointer; what is drawn in it never changes, so a move only shifts the group.
  const __html = `<rect width="64" height="64" fill="transparent" stroke="none"/>${drawing}`
  return class extends RectNode {
    override getShape() {
      const { x, y } = this.props.model
      return draw('g', {
        transform: `translate(${x - half} ${y - half})`,
        fill: 'none',
        stroke: 'rgb(70,70,70)',
        strokeWidth: 2,
        dangerouslySetInnerHTML: { __html },
      })
    }

    override getText() {
      return drawLabel(this.props.model, { room: 5 * half })
    }

    /** Wires begin at one part, not at a selection of many. */
    override getAnchors() {
      return this.props.graphModel.selectNodes.length > 1 ? [] : super.getAnchors()
    }
  }
}

export const circuitElements = circuitParts.map(defineElement)
