import type { DictNode } from '../classResources/classResourceApi'

/** One entry a level: phase, subject, textbook, grade. */
export type BookSelection = { id: number; item: DictNode | null }[]

export const levelNames = ['学段', '学科', '教材', '年级']
export const gradeLevel = levelNames.length - 1

const unset = { id: -1, item: null }

/** What is selected when the teacher wants these ids; where one doesn't exist, the first of its level is taken. */
export function selectBook(dictionary: DictNode[], ids: number[]): BookSelection {
  let nodes: DictNode[] | undefined = dictionary
  return levelNames.map((_name, level) => {
    const item: DictNode | undefined = nodes?.find(({ id }) => id === ids[level]) ?? nodes?.[0]
    nodes = item?.children
    return item ? { id: item.id, item } : unset
  })
}

/** After a choice above the grades, the grade is still to be chosen. */
export function pickNode(dictionary: DictNode[], selection: BookSelection, level: number, { id }: DictNode): BookSelection {
  const picked = selectBook(dictionary, selection.map((entry, at) => (at === level ? id : entry.id)))
  return level === gradeLevel ? picked : [...picked.slice(0, gradeLevel), unset]
}
