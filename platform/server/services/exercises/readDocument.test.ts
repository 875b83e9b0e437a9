/*
 * Checks the reading of questions on two levels: whole sample documents through readDocument, and
 * single paragraphs given straight to readQuestions. The samples are the files that teachers can
 * download, so a change to them must be matched here.
 */
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { expect, it } from 'vitest'
import { readQuestions } from '../../store/exercises/readQuestions.ts'
import { readDocument } from './readDocument.ts'

const samples = join(import.meta.dirname, '../../seed/wordSamples')

// The expected pairs hold a question's type and its answer, in document order.
it.each([
  ['answers-below.docx', '1', [[1, 'C'], [4, 'ACD'], [5, '正确'], [3, ['12', '12']], [2, '<p>126÷6=21（本）</p>']]],
  ['answers-at-end.docx', '2', [[1, 'C'], [1, 'A'], [5, '正确'], [3, ['蜻蜓']], [2, '<p>示例：弯弯的月亮像小船，又像镰刀。</p>']]],
] as const)('reads all questions of %s with answers and picture', async (name, type, expected) => {
  // The stub stores nothing and gives each picture the same address.
  const questions = await readDocument(await readFile(join(samples, name)), type, () => '/files/picture.png')
  expect(questions.map(({ questionTypes, answer1, answer2 }) => [questionTypes, answer1 || answer2])).toEqual(expected)
  expect(questions[0]!.options).toMatchObject({ A: expect.any(String), D: expect.any(String) })
  expect(questions[3]!.title).toContain('<p><img alt="')
})

it('keeps formatting, entities and the own letters of options', () => {
  // There is no option C, so D must keep its own letter instead of moving up.
  const [question] = readQuestions(['<strong>1.【单选题】3 &lt; </strong>__', 'A. 2', 'B、<em>4</em>', 'D. 1', '【答案】B'])
  expect(question).toMatchObject({ title: '<p><strong>3 &lt; </strong>__</p>', options: { A: '2', B: '<em>4</em>', D: '1' }, answer1: 'B' })
  // The full-width semicolon parts the blanks, while the one that ends the entity must not.
  expect(readQuestions(['【填空题】__ , __', '【答案】a &lt; b；c'])[0]!.answer2).toEqual(['a &lt; b', 'c'])
})
