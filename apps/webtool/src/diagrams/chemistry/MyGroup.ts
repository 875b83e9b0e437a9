import { type BaseNodeModel, EventType, type LogicFlow, RectNode } from '@logicflow/core'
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
  // A new rank would be a change of its own, which ends what can be redone, and take the keys from the canvas.
  group.toFrontGroup = () => {}
  const { graphModel } = kit
  const show = graphModel.graphDataToModel.bind(graphModel)
  graphModel.graphDataToModel = (data) => {
    show(data)
    group.graphRendered({ data: data as LogicFlow.GraphData })
  }
  copyWhole(kit, group)
  dropEmptyGroups(kit)
}

/** Nobody sees a box without letters, and it would hold whatever is put there. */
function dropEmptyGroups(kit: LogicFlow): void {
  kit.on('node:delete', () => {
    const groups = kit.graphModel.nodes.filter((node): node is GroupNodeModel => node instanceof GroupNodeModel)
    for (const { id, children } of groups) if (!children.size) kit.deleteNode(id)
  })
}

type CopiedNode = LogicFlow.NodeConfig & { id: string; children?: string[] }

/** The kit would paste what is in a group without its texts, and not at all once the first one is gone. */
function copyWhole(kit: LogicFlow, group: Group): void {
  kit.options.guards = {
    beforeClone(copied) {
      const { nodes } = copied as LogicFlow.GraphData
      const contents = nodes.flatMap(({ id }) => group.getNodeAllChild(kit.getNodeModelById(id)!))
      nodes.push(...contents.flatMap((id) => kit.getNodeModelById(id)?.getData() ?? []))
      return true
    },
  }
  kit.addElements = ({ nodes, edges = [] }) => {
    const copied = nodes as CopiedNode[]
    const contents = new Set(copied.flatMap(({ children = [] }) => children))
    const copies = new Map<string, BaseNodeModel>()
    // What is in a group stands behind it, and must be there first.
    for (const node of copied.toReversed()) {
      const children = node.children?.map((id) => copies.get(id)!.id)
      copies.set(node.id, kit.addNode({ ...node, children }, contents.has(node.id) ? EventType.NODE_GROUP_COPY : EventType.NODE_ADD))
    }
    const idOfCopy = (id: string) => copies.get(id)?.id ?? id
    return {
      nodes: [...copies].filter(([id]) => !contents.has(id)).map(([, copy]) => copy),
      edges: edges.map((edge) => kit.graphModel.addEdge({ ...edge, sourceNodeId: idOfCopy(edge.sourceNodeId), targetNodeId: idOfCopy(edge.targetNodeId) })),
    }
  }
}
