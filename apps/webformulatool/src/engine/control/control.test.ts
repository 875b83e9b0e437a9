/*
 * Runs a whole editor through keys, mouse events and service calls and compares the formula it
 * then shows. Formulas are written as LaTeX with the cursor in them: ‸ is a plain cursor, and «
 * and » enclose a selection. The same notation sets the starting state and states the expected
 * one, so a case checks content and cursor together.
 */
import { describe, expect, it } from 'vitest'
import { TestEditor } from '../testEditor.fixture.ts'

/**
 * The arguments of one key press. The code is added to the type because the editor recognises its
 * Ctrl shortcuts by keyCode, which KeyboardEventInit does not declare.
 */
type Press = [key: string, init?: KeyboardEventInit & { keyCode?: number }]

/**
 * Both modifiers held must count as typing a character and not as a shortcut.
 */
const altGr = { ctrlKey: true, altKey: true }

describe('a key', () => {
  // With Shift a blank types itself instead of becoming a spacing command. It replaces the
  // selected a, adds nothing to the formula and so leaves the empty slot. The French case has the
  // key code of one key and the character 3, and the character decides.
  it.each<{ case: string; before: string; keys: Press[]; after: string }>([
    { case: 'types at the cursor', before: '\\alpha ‸', keys: [['b'], ['2']], after: '\\alpha b2‸' },
    { case: 'types inside the slot', before: '{x}^{2‸}', keys: [['1'], ['0']], after: '{x}^{210‸}' },
    { case: 'replaces the selection', before: 'a«\\frac {1}{2}»b', keys: [['x']], after: 'ax‸b' },
    { case: 'replaces the empty formula', before: '«\\placeholder »', keys: [['x'], ['y']], after: 'xy‸' },
    { case: 'types a blank', before: 'a‸', keys: [[' ']], after: 'a\\,‸' },
    { case: 'types no blank with Shift', before: '«a»', keys: [[' ', { shiftKey: true }]], after: '«\\placeholder »' },
    { case: 'types a blank between words', before: '\\text {if‸}', keys: [[' '], ['x']], after: '\\text {if x‸}' },
    { case: 'types a brace', before: '\\sqrt {‸x}', keys: [['{', { shiftKey: true }]], after: '\\sqrt {\\{‸x}' },
    { case: 'types a backslash', before: '‸x', keys: [['\\']], after: '\\backslash ‸x' },
    { case: 'types a brace by the right Alt key', before: '‸x', keys: [['{', altGr]], after: '\\{‸x' },
    { case: 'types the digit of a French keyboard', before: '‸', keys: [['3', { keyCode: 51, shiftKey: true }]], after: '3‸' },
    { case: 'does nothing with Ctrl', before: 'a‸', keys: [['z', { ctrlKey: true, keyCode: 90 }]], after: 'a‸' },
    { case: 'selects everything', before: 'a‸b', keys: [['a', { ctrlKey: true, keyCode: 65 }]], after: '«ab»' },
    { case: 'never moves out of sight', before: 'ab‸', keys: [['Home', { shiftKey: true }], ['Delete'], ['c']], after: 'abc‸' },
    { case: 'does nothing to the empty formula', before: '«\\placeholder »', keys: [['Backspace'], ['ArrowLeft']], after: '«\\placeholder »' },
  ])('$case', async ({ before, keys, after }) => {
    const test = await TestEditor.open(before)
    // The keys go to one editor in turn, so a later key works on what the earlier ones left.
    for (const press of keys) test.press(...press)
    expect(test.shown).toBe(after)
  })

  it('that the on-screen keyboard inserts stands between its neighbours', async () => {
    const test = await TestEditor.open('a‸b')
    // The inserted text gets blanks around it. Without them the command would run into its
    // neighbour and read as \leqb.
    test.editor.requestService('control.insert.string', '\\leq')
    test.editor.requestService('control.insert.string', '\\placeholder^2')
    expect(test.shown).toBe('a\\leq {\\placeholder }^{2}‸b')
  })

  it('of an input method can not break the formula', async () => {
    const test = await TestEditor.open('\\sqrt {a‸}')
    // The brace arrives as part of composed text, without a key press that could replace it. Left
    // as it is, it would open a group inside the root. The b typed afterwards shows that the caret
    // stands behind the replacement.
    test.compose('n', 'ni', '你{')
    test.press('b')
    expect(test.shown).toBe('\\sqrt {a你\\{b‸}')
  })
})

describe('the mouse', () => {
  // The top row has five children: a at 0, the fraction at 1, e at 2, the root at 3 and f at 4.
  // The tests write □ for the slot in the root.
  const formula = 'a\\frac {bc}{d}e\\sqrt {\\placeholder }f'

  // The number is the share of the symbol's width at which the mouse is pressed. On b, 0.7 puts
  // the cursor after it, while exactly 0.5 still counts as before it.
  it.each([
    ['b', 0.7, 'a\\frac {b‸c}{d}e\\sqrt {\\placeholder }f'],
    ['b', 0.5, 'a\\frac {‸bc}{d}e\\sqrt {\\placeholder }f'],
    ['□', 0.5, 'a\\frac {bc}{d}e\\sqrt {«\\placeholder »}f'],
    ['f', 0.7, 'a\\frac {bc}{d}e\\sqrt {\\placeholder }f‸'],
  ])('places the cursor on %s', async (symbol, part, shown) => {
    const test = await TestEditor.open(formula)
    test.mouse('mousedown', symbol, part)
    test.mouse('mouseup', symbol, part)
    expect(test.shown).toBe(shown)
  })

  // The rows cover the ways two ends can lie: in one group, in two slots of one structure, in
  // different structures, and with one end nested deeper than the other. From b to e the range is
  // 1 to 3; from □ back to e it runs from 4 to 3.
  it.each([
    ['b', 'c', 'a\\frac {«bc»}{d}e\\sqrt {\\placeholder }f'],
    ['b', 'd', 'a«\\frac {bc}{d}»e\\sqrt {\\placeholder }f'],
    ['b', 'e', 'a«\\frac {bc}{d}e»\\sqrt {\\placeholder }f'],
    ['f', 'b', 'a«\\frac {bc}{d}e\\sqrt {\\placeholder }»f'],
    ['c', '□', 'a«\\frac {bc}{d}e\\sqrt {\\placeholder }»f'],
    ['□', 'f', 'a\\frac {bc}{d}e«\\sqrt {\\placeholder }f»'],
    ['□', 'e', 'a\\frac {bc}{d}e«\\sqrt {\\placeholder }»f'],
  ])('drags from %s to %s', async (from, to, shown) => {
    const test = await TestEditor.open(formula)
    test.drag(from, to)
    expect(test.shown).toBe(shown)
  })

  // The a stands in the top row, so everything is selected; the c stands in the numerator, so just
  // its content is.
  it.each([
    ['a', '«a\\frac {bc}{d}e\\sqrt {\\placeholder }f»'],
    ['c', 'a\\frac {«bc»}{d}e\\sqrt {\\placeholder }f'],
  ])('selects what is around %s with a double click', async (symbol, shown) => {
    const test = await TestEditor.open(formula)
    test.mouse('dblclick', symbol)
    expect(test.shown).toBe(shown)
  })

  // The move to f starts the drag and the move to d selects the fraction. The move with no button
  // held ends the drag, so the last one, without a new press, must not change the selection.
  it('ends a drag whose button was released elsewhere', async () => {
    const test = await TestEditor.open(formula)
    test.mouse('mousedown', 'b', 0.2)
    test.mouse('mousemove', 'f')
    test.mouse('mousemove', 'd')
    test.mouse('mousemove', 'a', 0.2, 0)
    test.mouse('mousemove', 'a', 0.2)
    expect(test.shown).toBe('a«\\frac {bc}{d}»e\\sqrt {\\placeholder }f')
  })
})
