/*
 * Follows the last chosen ids down the textbook tree, one level per id, to their names.
 */
import { computed } from 'vue'
import { type Id, isSame, type TextbookNode } from '../records'
import { useExerciseBaseData } from '../stores/exerciseBaseData'

/** The names of the chosen textbook. */
export function useBookNames() {
  const base = useExerciseBaseData()
  if (!base.fullTree.length) base.forFullTree().catch(() => {})
  return computed(() => {
    const [phase = '小学', course = '语文', , grade = '一年级', volume = '上册'] = namesOf(base.fullTree, base.lastIds)
    return { phase, course, grade, volume }
  })
}

/**
 * The walk ends at the first id without a match, so the levels from there on take their defaults.
 */
function namesOf(nodes: TextbookNode[], [id, ...rest]: Id[]): string[] {
  const node = nodes.find((entry) => isSame(entry.id, id))
  return node ? [node.dictName, ...namesOf(node.children ?? [], rest)] : []
}
