/*
 * Merges the same two records under each of the four strategies, checking the lists, the nested
 * record and that the target stays as it was.
 */
import { expect, it } from 'vitest'
import { type ArrayStrategy, mergeWithArrayStrategy } from './index'

it.each<[ArrayStrategy, number[]]>([
  ['replace', [2, 3]],
  ['concat', [1, 2, 2, 3]],
  ['union', [1, 2, 3]],
  ['intersection', [2]],
])('merges lists by "%s"', (strategy, a) => {
  const target = { a: [1, 2], kept: { x: 1, y: 1 } }
  expect(mergeWithArrayStrategy(target, { a: [2, 3], kept: { y: 2, x: undefined } }, strategy)).toEqual({ a, kept: { x: 1, y: 2 } })
  expect(target).toEqual({ a: [1, 2], kept: { x: 1, y: 1 } })
})
