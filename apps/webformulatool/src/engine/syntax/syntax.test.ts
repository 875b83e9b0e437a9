/*
 * Checks cursor movement and Backspace by pressing keys in a TestEditor and comparing the formula,
 * cursor included, after each press. Tables give exact paths through chosen formulas, and two
 * fast-check properties send the same keys through generated ones. A path ends at the first press
 * that changes nothing, so each comparison also covers where the cursor stops.
 */
import * as fc from 'fast-check'
import { describe, expect, it } from 'vitest'
import { TestEditor } from '../testEditor.fixture.ts'
import { formula } from '../tree/formulas.fixture.ts'

/** What is shown after each press of a key, until nothing changes any more. */
function walk(test: TestEditor, key: string): string[] {
  const places = [test.shown]
  for (;;) {
    test.press(key)
    // The unchanged state is not added again. There is no limit on the presses, so a key that led
    // round in a circle would keep this loop running.
    if (test.shown === places[places.length - 1]) return places
    places.push(test.shown)
  }
}

describe('the arrow keys', () => {
  it.each([
    {
      through: 'a fraction with a placeholder',
      key: 'ArrowRight',
      places: [
        '‸a\\frac {1}{\\placeholder }b',
        'a‸\\frac {1}{\\placeholder }b',
        'a\\frac {‸1}{\\placeholder }b',
        'a\\frac {1‸}{\\placeholder }b',
        'a\\frac {1}{«\\placeholder »}b',
        'a\\frac {1}{\\placeholder }‸b',
        'a\\frac {1}{\\placeholder }b‸',
      ],
    },
    {
      through: 'a structure that fills a slot, and scripts without a base',
      key: 'ArrowLeft',
      places: [
        '{{}^{2}_{1}x}\\frac {\\sqrt {3}}{4}‸',
        '{{}^{2}_{1}x}\\frac {\\sqrt {3}}{4‸}',
        '{{}^{2}_{1}x}\\frac {\\sqrt {3}}{‸4}',
        '{{}^{2}_{1}x}\\frac {\\sqrt {3}‸}{4}',
        '{{}^{2}_{1}x}\\frac {\\sqrt {3‸}}{4}',
        '{{}^{2}_{1}x}\\frac {\\sqrt {‸3}}{4}',
        '{{}^{2}_{1}x}‸\\frac {\\sqrt {3}}{4}',
        '{{}^{2}_{1}x‸}\\frac {\\sqrt {3}}{4}',
        '{{}^{2}_{1}‸x}\\frac {\\sqrt {3}}{4}',
        '{{}^{2}_{1‸}x}\\frac {\\sqrt {3}}{4}',
        '{{}^{2}_{‸1}x}\\frac {\\sqrt {3}}{4}',
        '{{}^{2‸}_{1}x}\\frac {\\sqrt {3}}{4}',
        '{{}^{‸2}_{1}x}\\frac {\\sqrt {3}}{4}',
        '{‸{}^{2}_{1}x}\\frac {\\sqrt {3}}{4}',
        '‸{{}^{2}_{1}x}\\frac {\\sqrt {3}}{4}',
      ],
    },
    {
      through: 'the blank cells of a matrix',
      key: 'ArrowRight',
      places: [
        '\\begin{matrix}1‸&\\\\ &2\\end{matrix}',
        '\\begin{matrix}1&‸\\\\ &2\\end{matrix}',
        '\\begin{matrix}1&\\\\ ‸&2\\end{matrix}',
        '\\begin{matrix}1&\\\\ &‸2\\end{matrix}',
        '\\begin{matrix}1&\\\\ &2‸\\end{matrix}',
        '\\begin{matrix}1&\\\\ &2\\end{matrix}‸',
      ],
    },
    {
      through: 'a root that one structure fills so far',
      key: 'ArrowRight',
      places: ['\\sqrt {{b}^{2‸}}', '\\sqrt {{b}^{2}‸}', '\\sqrt {{b}^{2}}‸'],
    },
    { through: 'a selection', key: 'ArrowLeft', places: ['a«bc»', 'a‸bc', '‸abc'] },
  ])('walk through $through', async ({ key, places }) => {
    // The first place is both the formula to open and the first expected entry, so it must be
    // spelled exactly as the serializer writes it, with the space in "\\frac {1}" for example.
    const test = await TestEditor.open(places[0]!)
    expect(walk(test, key)).toEqual(places)
  })

  it('lead through every formula to its end and back', async () => {
    const test = await TestEditor.open('x')
    fc.assert(
      fc.property(formula, (latex) => {
        test.show(`‸x${latex}`)
        // Read back from the editor instead of reusing the input, because parsing and serializing
        // may spell the generated text differently.
        const start = test.shown
        const source = test.editor.execCommand('get.source')
        expect(walk(test, 'ArrowRight').pop()).toBe(`${source}‸`)
        // This walk sets out from where the one before stopped, so the two cannot be swapped: it
        // has to retrace the whole way to the starting text.
        expect(walk(test, 'ArrowLeft').pop()).toBe(start)
      }),
    )
  })
})

// The new formula carries no marks, so the caret from the denominator is checked against the new
// tree. It finds no place there and lands at offset 3, behind the last symbol of x+1.
it('puts the cursor to the end when a new formula has no place for the old one', async () => {
  const test = await TestEditor.open('\\frac {1}{2‸}')
  test.editor.execCommand('render', 'x+1')
  expect(test.shown).toBe('x+1‸')
})

// Each list holds the states after the presses that changed something. For the square root, two
// presses remove 2 and 1, the third selects the root, the fourth leaves a placeholder in its
// place, and a fifth changes nothing and ends the walk.
describe('Backspace', () => {
  it.each([
    { takes: 'one symbol after the other', places: ['ab‸c', 'a‸c', '‸c'] },
    { takes: 'a fraction the second time', places: ['a\\frac {1}{2}‸b', 'a«\\frac {1}{2}»b', 'a‸b', '‸b'] },
    {
      takes: 'a slot and then the structure around it',
      places: [
        '\\sqrt {12‸}',
        '\\sqrt {1‸}',
        '\\sqrt {«\\placeholder »}',
        '«\\sqrt {\\placeholder }»',
        '«\\placeholder »',
      ],
    },
    { takes: 'a structure from the start of its slot', places: ['a\\frac {1}{‸2}', 'a«\\frac {1}{2}»', 'a‸', '«\\placeholder »'] },
    { takes: 'a selection', places: ['{a«bc»}^{2}', '{a‸}^{2}', '{«\\placeholder »}^{2}', '«{\\placeholder }^{2}»', '«\\placeholder »'] },
    { takes: 'everything', places: ['«a+b»', '«\\placeholder »'] },
  ])('takes $takes', async ({ places }) => {
    const test = await TestEditor.open(places[0]!)
    expect(walk(test, 'Backspace')).toEqual(places)
  })

  it('empties every formula without harm', async () => {
    // One editor serves all generated cases; each begins with show, which replaces both formula
    // and cursor.
    const test = await TestEditor.open('x')
    fc.assert(
      fc.property(formula, (latex) => {
        test.show(`x${latex}‸`)
        // Two endings are accepted: the caret at the very front, whatever follows it, or a
        // selected placeholder as the whole formula. The $ belongs to the second alternative only.
        expect(walk(test, 'Backspace').pop()).toMatch(/^(‸|«\\placeholder »$)/)
      }),
    )
  })
})
