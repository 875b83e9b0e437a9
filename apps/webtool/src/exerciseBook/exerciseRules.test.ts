/*
 * Checks the plain rules behind question banks, papers and homework, with no screen mounted and no
 * request sent. Most cases pass literal values to a function and compare what comes back. The
 * dictionary case fills a store's lists by hand, and the paper case changes one paper step by
 * step, so there each expectation rests on the calls before it.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { countBlanks } from './editing/countBlanks'
import { mapDate } from './homework/mapDate'
import { buildPaper, labelPaper, moveBy, numeral, shareScore, sumScores } from './paper/paper'
import { dropEmptyEnd, hasContent, readAnswer, readBlanks, readOptions } from './questions/questionText'
import { useExerciseBaseData } from './stores/exerciseBaseData'

beforeEach(() => setActivePinia(createPinia()))

it('asks for a level of the dictionary by its first entries, unless others are named, and never by names', () => {
  const base = useExerciseBaseData()
  base.period = [{ id: 12, dictName: '小学' }]
  base.discipline = [{ id: 3, dictName: '语文' }]
  // No textbook entries were set, so the edition falls back to 0; ids leave as texts.
  expect(base.askBelow(3)).toEqual({ phase: '12', course: '3', edition: '0' })
  expect(base.askBelow(2, { phase: 3, course: 7 })).toEqual({ phase: '3', course: '7' })
  // The name replaces the first entry's id before names are dropped, so the course is missing
  // instead of falling back to 3.
  expect(base.askBelow(2, { course: '语文' })).toEqual({ phase: '12' })
})

it('keeps the letters of options, and reads the answer of every type', () => {
  const question = { optionA: '3画', optionB: '4画', optionC: '', optionD: '6画' }
  expect(readOptions(question).map(({ letter }) => letter)).toEqual(['A', 'B', 'D'])
  expect(readAnswer({ questionTypes: 4, answer1: 'AD', answer2: '' })).toBe('AD')
  expect(readAnswer({ questionTypes: '3', answer2: ['春', '秋'] })).toBe('春,秋')
  // "12" parses as JSON but is no list, so it's wrapped like the text that fails to parse.
  expect(['["春","秋"]', '春', '12'].map(readBlanks)).toEqual([['春', '秋'], ['春'], ['12']])
  expect(['<p></p>', '<p>&nbsp; </p>', '<p><img src="a.png"></p>', '<p>0</p>'].map(hasContent)).toEqual([false, false, true, true])
  expect(dropEmptyEnd('<p>选一选</p><p><br></p><p>几画？</p><p><br></p><p style="text-align: center"><br></p>')).toBe('<p>选一选</p><p><br></p><p>几画？</p>')
})

it('ends homework after so many days at the same minute', () => {
  // The last day of a month, so that one day more must cross into February.
  vi.useFakeTimers({ now: new Date(2027, 0, 31, 23, 30, 59) })
  expect([mapDate(0), mapDate(1)]).toEqual(['2027-01-31 23:30:00', '2027-02-01 23:30:00'])
  vi.useRealTimers()
})

it.each([
  ['<p>一年有__个季节，____天。</p>', 2],
  ['<p>_ _</p>', 2],
  ['<p><b>__</b>__</p>', 2],
  ['<p>__<img src="/files/my_photo_1.png" alt="a_b"></p>', 1],
  ['<p>已知 $x_1=3$，\\(y_2\\) 是 __</p>', 1],
  ['<p>A pen costs $3. Two pens cost __ dollars, and the bag is $5.</p>', 1],
  ['', 0],
])('counts the blanks of %s', (html, count) => {
  expect(countBlanks(html)).toBe(count)
})

it('groups a paper by type, numbers it anew after each move, and shares whole points', () => {
  const types = [{ id: 0, code: '', cnCodeName: '全部' }, { id: 1, code: '1', cnCodeName: '单选题' }, { id: 2, code: '2', cnCodeName: '解答题' }, { id: 3, code: '3', cnCodeName: '填空题' }]
  // Ids are places in this list: question 0 is the fill-in one. Types without questions give no
  // group.
  const paper = buildPaper([3, 1, 1, 1].map((questionTypes, id) => ({ id, questionTypes, title: '' })), types)
  // The first two moves point past the ends and change nothing; the next two swap the groups, then
  // questions 1 and 2.
  moveBy(paper, 0, -1)
  moveBy(paper, 1, 1)
  moveBy(paper, 1, -1)
  moveBy(paper[1]!.children, 0, 1)
  labelPaper(paper)
  expect(paper.map(({ label, children }) => [label, ...children.map((question) => `${question.label} ${question.id}`)]))
    .toEqual([['一、填空题', '第1题 0'], ['二、单选题', '第1题 2', '第2题 1', '第3题 3']])
  // Each of three questions gets floor(10 / 3) = 3, so they sum to 9 while the group keeps 10.
  shareScore(paper[1]!, 10)
  expect([paper[1]!.score, sumScores(paper[1]!.children), paper[0]!.score]).toEqual([10, 9, 0])
  expect(sumScores([{ score: 0.1 }, { score: 0.2 }])).toBe(0.3)
  expect([7, 10, 12, 20, 21].map(numeral)).toEqual(['七', '十', '十二', '二十', '二十一'])
})
