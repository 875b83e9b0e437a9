import { commonUtils } from '../../shell/utils/commonUtils'
import type { TodoDetail, TodoItem, TodoRecord } from '../scheduleRecords'

export interface TodoNode {
  /** As the service gave it: numbers go back as numbers. */
  key: number | string
  label: string
  checked: boolean
}

/** A to-do: what is to be done, and its steps. */
export interface TodoTree extends TodoNode {
  children: TodoNode[]
}

export const newNode = (label: string): TodoNode => ({ key: commonUtils.getNonDuplicateID(), label, checked: false })

export function readTodoTree({ matterTreeList: [root] }: Pick<TodoDetail, 'matterTreeList'>): TodoTree | undefined {
  if (!root) return undefined
  const read = ({ matterId, matterName, matterState }: typeof root): TodoNode => ({ key: matterId, label: matterName, checked: Number(matterState) === 2 })
  return { ...read(root), children: (root.dtoList ?? []).map(read) }
}

/** With steps, the whole is done when all of them are. */
export function withSteps(tree: TodoTree, children: TodoNode[]): TodoTree {
  return { ...tree, children, checked: children.length ? children.every(({ checked }) => checked) : tree.checked }
}

export function withAllChecked(tree: TodoTree, checked: boolean): TodoTree {
  return { ...tree, checked, children: tree.children.map((child) => ({ ...child, checked })) }
}

const write = ({ label, checked }: TodoNode): TodoItem => ({ matterName: label.trim(), matterState: checked ? '2' : '1' })

/** Lines without a word are nothing to do. */
export function writeTodoTree(tree: TodoTree): TodoRecord['matterList'] {
  return [{ ...write(tree), matterList: tree.children.filter(({ label }) => label.trim()).map(write) }]
}
