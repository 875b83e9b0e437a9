import type { Chapter, DictNode } from '../classResources/classResourceApi'
import type { ThematicDict } from './services'

/** What the tree shows: a root to begin with, then chapters or thematic entries. */
export interface VideoNode {
  id: number
  label: string
  children?: VideoNode[]
  stage?: number
  subjectId?: number
}

export function chapterTree(grade: DictNode, chapters: Chapter[]): VideoNode {
  return { id: grade.id, label: grade.code, children: chapters }
}

export function thematicTree({ id, cnCodeName, itemList = [] }: ThematicDict): VideoNode {
  return { id, label: cnCodeName, children: itemList.map((item) => ({ id: item.id, label: item.cnCodeName })) }
}

export function findNode(nodes: VideoNode[] | undefined, id: number): VideoNode | undefined {
  for (const node of nodes ?? []) {
    const found = node.id === id ? node : findNode(node.children, id)
    if (found) return found
  }
  return undefined
}

export function firstLeaf(node: VideoNode | undefined): VideoNode | undefined {
  return node?.children?.length ? firstLeaf(node.children[0]) : node
}

/** The entries on the way down the first branches. */
export function firstPath([first]: DictNode[]): number[] {
  return first ? [first.id, ...firstPath(first.children ?? [])] : []
}

/** The entry at the end of a path; nothing when the dictionary no longer has it. */
export function endOfPath(dictionary: DictNode[], [id, ...rest]: number[]): DictNode | undefined {
  const node = dictionary.find((candidate) => candidate.id === id)
  return node && rest.length ? endOfPath(node.children ?? [], rest) : node
}

/** "01时02分05秒"; hours only where there are any. */
export function durationText(seconds: number): string {
  const parts = [[Math.floor(seconds / 3600), '时'], [Math.floor(seconds / 60) % 60, '分'], [Math.floor(seconds) % 60, '秒']] as const
  return parts.slice(seconds >= 3600 ? 0 : 1).map(([count, unit]) => String(count).padStart(2, '0') + unit).join('')
}
