/*
 * Checks that mind maps are read from differently shaped data and laid out without overlaps.
 */
import { expect, it } from 'vitest'
import { layOutMindMap, readTopics } from './layOutMindMap'

const topic = (name: string, children: object[] = []) => ({ topic: name, children })

it('prints every topic of a map once, and none over another', () => {
  const map = { arrows: [], nodeData: topic('分数', ['一', '二', '三'].map((name) => topic(name, [topic('意义', [topic('a')]), topic('练习')]))) }
  const { boxes, lines } = layOutMindMap(readTopics(map)!)
  // The middle, three branches and three topics below each of them: 1 + 3 + 3 × 3 = 13.
  expect(boxes).toHaveLength(13)
  // Each topic but the middle one has a line to its parent.
  expect(lines).toHaveLength(12)
  // Compares each pair once; boxes are 32 high, so centres at least that far apart can't meet.
  const meeting = boxes.filter((box, index) => boxes.slice(index + 1).some((other) =>
    Math.abs(box.y - other.y) < 32 && box.x < other.x + other.width && other.x < box.x + box.width))
  expect(meeting).toEqual([])
})

it('reads maps of other pages by their names, and prints nothing of what it cannot read', () => {
  expect(readTopics({ root: { data: { text: 'a' }, children: [{ data: { text: 'b' } }] } })).toEqual({ text: 'a', children: [{ text: 'b', children: [] }] })
  expect([undefined, {}, { nodes: [1, null] }].map(readTopics)).toEqual([undefined, undefined, undefined])
})
