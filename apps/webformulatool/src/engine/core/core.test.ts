/*
 * Tests the engine's core through a test editor: host messages before and after the first formula,
 * the errors for missing names, and option merging. In the expected strings ‸ stands for the
 * cursor and « » enclose the selection.
 */
import { describe, expect, it } from 'vitest'
import { TestEditor } from '../testEditor.fixture.ts'
import { commonUtils } from './commonUtils.ts'

describe('a message from the host or frame', () => {
  it('that comes before the first formula is drawn waits for it', async () => {
    const test = new TestEditor()
    test.receive('common.readFormula', { body: { formula: 'x^2' } })
    await test.isReady()
    test.editor.execCommand('render', '\\placeholder')
    test.editor.execCommand('focus')
    expect(test.editor.execCommand('get.source')).toBe('\\placeholder ')

    // Until here the early message has changed nothing, as the source above shows. The command
    // sends its notice first, then runs the kept message, which draws and selects x^2.
    test.editor.execCommand('ready')
    expect(test.sent).toEqual(['common.ready'])
    expect(test.shown).toBe('«{x}^{2}»')
  })

  it('without a formula selects the present one', async () => {
    const test = await TestEditor.open('a‸b')
    test.receive('common.readFormula')
    expect(test.shown).toBe('«ab»')
  })

  it('clears the formula, and typing starts a new one', async () => {
    const test = await TestEditor.open('\\frac {a}{b‸}')
    test.receive('common.clearFormula')
    expect(test.shown).toBe('«\\placeholder »')
    // The placeholder is left selected, so the typed letter replaces it.
    test.press('x')
    expect(test.shown).toBe('x‸')
  })
})

it('names the service or command that is missing', async () => {
  // Not awaited, so the components that follow the typesetter aren't built yet.
  const { editor } = new TestEditor()
  expect(() => editor.execCommand('render', 'x')).toThrow('FormulaEditor: not found command, render')
  expect(() => editor.requestService('render.draw', 'x')).toThrow('FormulaEditor: not found service, render.draw')
})

it('merges options member by member and leaves their owner’s alone', () => {
  const own = { render: { padding: [3], fontsize: 30 } }
  const merged = commonUtils.extend(true, {}, { render: { padding: [0, 5], fontsize: 50 } }, own)
  expect(merged).toEqual({ render: { padding: [3, 5], fontsize: 30 } })
  expect(own).toEqual({ render: { padding: [3], fontsize: 30 } })
})
