import { type LogicFlow, RectNode } from '@logicflow/core'
import { Group, GroupNodeModel } from '@logicflow/extension/es/materials/group'
import type { ElementDefinition } from '../shapes/ElementDefinition'

/** An invisible box whose contents move with it and never leave it. */
class MyGroupModel extends GroupNodeModel {
  override initNodeData(data: LogicFlow.NodeConfig): void {
    super.initNodeData(data)
    const { width = 64, height = 64 } = this.properties as Partial<LogicFlow.RectSize>
    Object.assign(this, { width, height, isRestrict: true, resizable: true })
  }

  override getNodeStyle(): LogicFlow.CommonTheme {
    return { ...super.getNodeStyle(), fill: 'transparent', stroke: 'none', strokeWidth: 1 }
  }

  override getDefaultAnchor(): [] {
    return []
  }

  override isAllowAppendIn(): boolean {
    return true
  }
}

export const MyGroup: ElementDefinition = { type: 'my-group', view: RectNode, model: MyGroupModel }

/** The kit learns of groups from events that a template or a step back doesn't bring. */
export function installGroups(kit: LogicFlow): void {
  const group = new Group({ lf: kit } as LogicFlow.IExtensionProps)
  const { graphModel } = kit
  const show = graphModel.graphDataToModel.bind(graphModel)
  graphModel.graphDataToModel = (data) => {
    show(data)
    group.graphRendered({ data: data as LogicFlow.GraphData })
  }
}
