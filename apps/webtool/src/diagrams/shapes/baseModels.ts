import { type BaseNodeModel, DiamondNodeModel, EllipseNodeModel, type LogicFlow, RectNodeModel, TextNodeModel } from '@logicflow/core'
import type { NodeDataClass } from './ElementDefinition'
import { getShapeStyleFuction, getTextStyleFunction } from './elementStyles'

/** Colours and lines come from the node's own `properties`. */
function withOwnStyle<Base extends NodeDataClass>(Base: Base) {
  return class extends Base {
    override getNodeStyle(): LogicFlow.CommonTheme {
      return getShapeStyleFuction(super.getNodeStyle(), this.properties)
    }

    override getTextStyle() {
      return getTextStyleFunction(super.getTextStyle(), this.properties)
    }

    /** Stored drawings know a size only as `nodeSize`; the kit would add fields of its own. */
    override getData(): LogicFlow.NodeData {
      const data = super.getData()
      const { width: _width, height: _height, ...properties } = data.properties ?? {}
      return { ...data, properties }
    }
  }
}

type Resize = Parameters<BaseNodeModel['resize']>[0]

/** A rectangle that can be resized; subclasses begin with a size of their own. */
export class RectNewModel extends withOwnStyle(RectNodeModel) {
  get firstSize(): LogicFlow.RectSize {
    return { width: 100, height: 80 }
  }

  override setAttributes(): void {
    const { width, height } = { ...this.firstSize, ...this.properties.nodeSize as Partial<LogicFlow.RectSize> }
    this.width = width
    this.height = height
  }

  override resize({ width, height, deltaX, deltaY }: Resize) {
    this.move(deltaX / 2, deltaY / 2)
    this.setProperties({ nodeSize: { width, height } })
    return this.getData()
  }
}

export class RectRadiusModel extends RectNewModel {
  override setAttributes(): void {
    super.setAttributes()
    this.radius = 20
  }
}

/** Ellipses and diamonds, whose size is given by two radii. */
function withRadii<Base extends NodeDataClass>(Base: Base) {
  return class extends Base {
    get firstRadii() {
      return { rx: 35, ry: 35 }
    }

    override setAttributes(): void {
      Object.assign(this, { minWidth: 15, minHeight: 15, maxWidth: 1000, maxHeight: 1000 }, this.firstRadii, this.properties.nodeSize)
    }

    /** The handles give radii here. */
    override resize({ width, height, deltaX, deltaY }: Resize) {
      this.move(deltaX / 2, deltaY / 2)
      this.setProperties({ nodeSize: { rx: width, ry: height } })
      return this.getData()
    }
  }
}

export class CircleNewModel extends withRadii(withOwnStyle(EllipseNodeModel)) {}

export class EllipseNewModel extends CircleNewModel {
  override get firstRadii() {
    return { rx: 60, ry: 30 }
  }
}

export class DiamondModel extends withRadii(withOwnStyle(DiamondNodeModel)) {}

export class TextNewModel extends withOwnStyle(TextNodeModel) {
  /** What a text node shows that is created without a text. */
  get firstText(): string {
    return 'text'
  }

  get isUnwritten(): boolean {
    return this.text.value === this.firstText
  }

  override initNodeData(data: LogicFlow.NodeConfig): void {
    super.initNodeData(data)
    this.text.value ||= this.firstText
  }

  override getTextStyle() {
    const style = super.getTextStyle()
    const { backgroundColor } = this.properties
    return backgroundColor ? { ...style, background: { fill: String(backgroundColor) } } : style
  }
}
