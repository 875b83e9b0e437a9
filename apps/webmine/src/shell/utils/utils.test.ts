import { expect, it } from 'vitest'
import { type ArrayStrategy, deepMerge } from './deepMerge'
import { formValidators } from './formValidators'

it.each<[ArrayStrategy, number[]]>([
  ['replace', [2, 3]],
  ['concat', [1, 2, 2, 3]],
  ['union', [1, 2, 3]],
  ['intersection', [2]],
])('merges lists by "%s"', (strategy, a) => {
  const target = { a: [1, 2], kept: { x: 1, y: 1 } }
  expect(deepMerge(target, { a: [2, 3], kept: { y: 2, x: undefined } }, strategy)).toEqual({ a, kept: { x: 1, y: 2 } })
  expect(target).toEqual({ a: [1, 2], kept: { x: 1, y: 1 } })
})

it.each<[keyof typeof formValidators, string, boolean]>([
  ['validatePhone', '138****0001', true],
  ['validatePhone', '13800000001', true],
  ['validatePhone', '15400000001', false],
  ['validatePhone', '', false],
  ['number', '-3.5', true],
  ['number', '3.', false],
  ['number', '', true],
  ['checkSpace', ' a', true],
  ['checkSpace', 'a ', false],
  ['email', 'xiao.yu@school.cn', true],
  ['email', 'xiao.yu@school', false],
])('%s takes "%s": %s', (name, value, isValid) => {
  let error: Error | undefined
  formValidators[name]({}, value, (found) => { error = found })
  expect(error === undefined).toBe(isValid)
})
