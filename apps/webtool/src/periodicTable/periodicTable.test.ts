/*
 * Checks the element data, the layout grids, the marking and the structure drawing without
 * mounting a component. The data is held against the Chinese catalogue and against sums over its
 * own fields. Marking runs through the toggles that placeCells hands out, on fresh grids for every
 * run, so no mark carries over from one case to the next. Drawings are inspected as virtual nodes,
 * with the canvas context replaced.
 */
import { describe, expect, it, vi } from 'vitest'
import chinese from '../lang/zh-CN/periodic.json'
import { drawCell } from './cellDrawings'
import { allElements } from './elements'
import { createGrids } from './grids'
import { Marks, type TableScope } from './marks'
import { placeCells } from './placeCells'

describe('the elements', () => {
  it('agree with themselves and with the names of the catalogue', () => {
    const names = Object.entries(chinese).filter(([key]) => /^[A-Z]/.test(key))
    expect(allElements.map(({ name, chName }) => [name, chName.replace('*', '')])).toEqual(names.map(([name, text]) => [name, text.replace('*', '')]))
    allElements.forEach((element, index) => {
      const shells = element.electrons_shell.split(', ').map(Number)
      // The symbol stands on both sides only so that a failure names the element. Sodium: 2 + 8 +
      // 1 = 11, its index 10 plus one.
      expect([element.symbol, shells.reduce((sum, count) => sum + count)]).toEqual([element.symbol, index + 1])
      // The outermost shell holds the s and p electrons of the highest subshells.
      const outer = element.new_electron_configuration.filter(({ value }) => /[sp]/.test(value) && value.startsWith(String(shells.length)))
      // Palladium ends in 4d10 and has no s or p electrons in its fourth shell, and 113 to 118
      // list no subshells, so there is nothing to compare.
      if (outer.length) expect([element.symbol, outer.reduce((sum, { sup }) => sum + Number(sup), 0)]).toEqual([element.symbol, shells.at(-1)])
    })
  })

  it('go to the host with their ten fields in order', () => {
    // Compared as text, because toEqual would ignore the order of the keys. Carbon has every
    // column filled, oganesson shows what "-" turns into.
    expect(JSON.stringify([allElements[5], allElements[117]])).toBe(
      '[{"id":"6","symbol":"C","name":"Carbon","atomic_weight":"12.01","atomic_radius":"67 pm","electron_configuration":"2s22p2",'
      + '"new_electron_configuration":[{"value":"2s","sup":"2"},{"value":"2p","sup":"2"}],"electrons_shell":"2, 4","chName":"碳","valence":"+2,+4,-4"},'
      + '{"id":"118","symbol":"Og","name":"Oganesson","atomic_weight":"[294]","atomic_radius":"","electron_configuration":"*",'
      + '"new_electron_configuration":[],"electrons_shell":"2, 8, 18, 32, 32, 18, 8","chName":"鿫*","valence":""}]',
    )
  })
})

it('shows hydrogen as a non-metal in every table', () => {
  // The labels of the first period also have the id "1", but no atomType.
  const cells = Object.values(createGrids()).flat(2).filter(({ id, atomType }) => id === '1' && atomType)
  expect(cells.map(({ atomType }) => atomType)).toEqual(['non-metal', 'non-metal'])
})

/** Clicks cells by their text in a fresh table and tells which elements are marked. */
function mark(scope: TableScope, ...clicks: string[]) {
  const marks = new Marks(createGrids())
  const cells = placeCells(marks, scope)
  // Titles go by their text, elements and series cells by id, other kinds by kind and id, as in
  // "period 4".
  const find = (text: string) => cells.find(({ cell, kind }) => text === (kind === 'title' ? cell.title : kind === 'element' ? cell.id : `${kind} ${cell.id}`))!
  for (const text of clicks) find(text).toggle()
  return { numbers: marks.marked(scope).map(({ id }) => Number(id)).join(' '), isMarked: (text: string) => find(text).cell.checked }
}

describe('marking', () => {
  const lanthanides = '57 58 59 60 61 62 63 64 65 66 67 68 69 70 71'
  const actinides = '89 90 91 92 93 94 95 96 97 98 99 100 101 102 103'

  // A repeated click takes a mark back: 1 is clicked twice in the first case and is missing from
  // its result.
  it.each<[string, TableScope, string[], string]>([
    ['cells in any order', '1', ['26', '1', '8', '1'], '8 26'],
    ['the cell of a series', '1', ['la~lu'], lanthanides],
    ['the label of a series', '1', ['series lc~lr'], actinides],
    ['a period with what the scope hides', '2', ['period 4'], '19 20 21 22 23 24 25 26 27 28 29 30 31 32 33 34 35 36'],
    ['a period of the first twenty', '3', ['period 4', 'period 1'], '1 2 19 20'],
    ['a group whose title stands beside a marked period', '1', ['period 1', 'II A'], '1 2 4 12 20 38 56 88'],
    ['a group past a short row', '3', ['III A'], '5 13'],
    ['the group of scandium with both series', '1', ['III B'], `21 39 ${lanthanides} ${actinides}`],
    ['the three columns of group VIII', '1', ['VIII'], '26 27 28 44 45 46 76 77 78 108 109 110'],
    ['a group twice', '1', ['0', '0'], ''],
  ])('marks %s', (_what, scope, clicks, expected) => {
    expect(mark(scope, ...clicks).numbers).toBe(expected)
  })

  it('marks the cell of a series with all its members, and leaves the label alone', () => {
    const members = lanthanides.split(' ')
    const all = mark('1', ...members)
    expect([all.isMarked('la~lu'), all.isMarked('series la~lu')]).toEqual([true, false])
    // Unmarking 60 leaves one member without a mark, so the cell of the series loses its own.
    expect(mark('1', 'la~lu', '60').isMarked('la~lu')).toBe(false)
  })
})

it.each([[1, ['2', '8', '1']], [0.64, []], [0.55, []]])('writes electrons into the shells at scale %d, where they can be read', (scale, counts) => {
  // "+11" is too long for the quick estimate at all three scales (3 * 16 = 48 against a room of 30
  // at scale 1), so the text gets measured.
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue({ measureText: () => ({ width: 150 }) } as unknown as RenderingContext)
  const texts = drawCell('11', 4, scale).filter(({ props }) => props?.class === 'txt-main-child')
  expect(texts.map(({ children }) => children)).toEqual(counts)
})
