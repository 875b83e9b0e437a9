import { randomUUID } from 'node:crypto'
import { worldPart } from '../World.ts'

/** Points on a field of 800 × 500: one for a point, two for a line or for a circle's centre and edge. */
export interface Shape {
  kind: 'point' | 'line' | 'circle'
  points: [x: number, y: number][]
}

export interface BoardFile {
  id: number
  heading: string
  shapes: Shape[]
  /** Nobody's for the platform's own boards. */
  owner?: string
}

export interface BoardRecord {
  id: number
  srcId: number
  resourceName: string
  isShare: number
  path: string
}

export const chapters = [
  { id: 11, chapterName: '第一章 图形的认识', versionId: 1100, names: ['正多边形', '圆和它的弦'] },
  { id: 12, chapterName: '第二章 图形的关系', versionId: 1200, names: ['平行线', '圆与圆的位置'] },
]

/** Twelve topics in ten sizes make the 120 boards of the first section; the others have twelve. */
const platformBoards = [1, 2, 3].flatMap((phase) => chapters.flatMap((chapter) => chapter.names.map((name, index) => {
  const version = phase * 10_000 + chapter.versionId + index
  const count = phase === 1 && version === 11_100 ? 120 : 12
  return { version, boards: Array.from({ length: count }, (_, at) => ({ srcId: version * 1000 + at, name: `${name} ${at + 1}`, shapes: draw(name, at) })) }
}))).flat()

function draw(name: string, at: number): Shape[] {
  const radius = 90 + (at % 10) * 10
  const onCircle = (turn: number): [number, number] => [400 + radius * Math.sin(turn * 2 * Math.PI), 250 - radius * Math.cos(turn * 2 * Math.PI)]
  const circle: Shape = { kind: 'circle', points: [[400, 250], onCircle(0)] }
  if (name === '平行线') return [-1, 1].map((side) => ({ kind: 'line', points: [[150, 250 + side * radius / 2], [650, 200 + side * radius / 2]] }))
  if (name === '圆与圆的位置') return [circle, { kind: 'circle', points: [[400 + at * 18, 250], [450 + at * 18, 250]] }]
  if (name === '圆和它的弦') return [circle, { kind: 'line', points: [onCircle(at / 24), onCircle(0.5)] }]
  const corners = 3 + (at % 12)
  return Array.from({ length: corners }, (_, corner) => ({ kind: 'line', points: [onCircle(corner / corners), onCircle((corner + 1) / corners)] }))
}

/** The drawings that the boards' own service keeps, and the records that the lesson service has of them. */
export const boards = worldPart(() => new Boards())

class Boards {
  readonly files = new Map<number, BoardFile>(platformBoards.flatMap(({ boards: found }) => found.map(({ srcId, name, shapes }) => [srcId, { id: srcId, heading: name, shapes }] as const)))
  /** Own records by teacher, the newest first. */
  readonly #own = new Map<string, BoardRecord[]>()
  readonly #codes = new Map<string, string>()
  opened = 0
  #lastId = 70_000

  codeOf(teacher: string): string {
    const known = [...this.#codes].find(([, owner]) => owner === teacher)?.[0]
    const code = known ?? randomUUID()
    this.#codes.set(code, teacher)
    return code
  }

  ownerOf(code: string | null): string | undefined {
    return this.#codes.get(code ?? '')
  }

  nextId(): number {
    return ++this.#lastId
  }

  own(teacher: string): BoardRecord[] {
    return this.#own.get(teacher) ?? []
  }

  keep(teacher: string, records: BoardRecord[]): void {
    this.#own.set(teacher, records)
  }

  ofVersion(version: number, addressOf: (srcId: number) => string): BoardRecord[] {
    const found = platformBoards.find((entry) => entry.version === version)?.boards ?? []
    return found.map(({ srcId, name }) => ({ id: srcId, srcId, resourceName: name, isShare: 1, path: addressOf(srcId) }))
  }
}
