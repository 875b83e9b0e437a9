/*
 * Checks how poem lines are joined for saving and how pasted text is split and spread over lines.
 */
import { expect, it } from 'vitest'
import type { PoemKind } from '../services'
import { completePoem, newLine, newLines, newPoem, readLines, spreadLines } from './poemDraft'

it.each<[PoemKind, string]>([
  ['shi', '床前明月光，\r\n疑是地上霜。'],
  ['other', '床前明月光，\r\n\r\n疑是地上霜。'],
])('joins the lines of the kind "%s" with their translations', (kind, content) => {
  // Only the tested kind gets text; the blank middle line vanishes for "shi" but leaves a double
  // break for "other".
  const lines = [['床前明月光，', '月光洒在床前，'], ['', ''], ['疑是地上霜。', '好像一层白霜。']].map(([text, translationText]) =>
    ({ ...newLine(), text: { shi: '', other: '', [kind]: text }, translationText: translationText! }))
  expect(completePoem({ ...newPoem(), kind }, lines)).toMatchObject({ content, translation: '月光洒在床前，好像一层白霜。' })
})

it('gives each line of a pasted poem a line of its own, and moves down what stands below', () => {
  const poem = spreadLines(newLines(), 2, 'shi', ['举头望明月，', '低头思故乡。'])
  const longer = spreadLines(poem, 2, 'shi', readLines('床前明月光，\r\n\r\n疑是地上霜。\r\n'))
  expect(longer.map(({ text }) => text.shi)).toEqual(['', '', '床前明月光，', '疑是地上霜。', '低头思故乡。', ''])
  expect(readLines('明月几时有？\n把酒问青天。\n\n不知天上宫阙，')).toEqual(['明月几时有？', '把酒问青天。', '', '不知天上宫阙，'])
})
