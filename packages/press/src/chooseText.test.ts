/*
 * Puts a bare cursor into two fields, focuses the first and calls `chooseText` on it; each test
 * then decides whether the timer, a key or a change of focus comes first. `chosen` gives the
 * length of each selection, so [2, 0] means all of the first field and nothing of the second.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { chooseText } from './chooseText'

let fields: HTMLInputElement[]
const chosen = () => fields.map(({ selectionStart, selectionEnd }) => selectionEnd! - selectionStart!)

beforeEach(() => {
  vi.useFakeTimers()
  document.body.innerHTML = '<input value="10"><input value="20">'
  fields = [...document.querySelectorAll('input')]
  for (const field of fields) field.setSelectionRange(1, 1)
  fields[0]!.focus()
  chooseText(fields[0]!)
})
afterEach(() => { vi.useRealTimers() })

it('chooses the text after the press', () => {
  vi.runAllTimers()
  expect(chosen()).toEqual([2, 0])
})

it('chooses it before the first key, and never again', () => {
  fields[0]!.dispatchEvent(new KeyboardEvent('keydown', { key: '3', bubbles: true }))
  expect(chosen()).toEqual([2, 0])
  // With a bare cursor again, a timer that the key had not cleared would show by choosing the text
  // once more.
  fields[0]!.setSelectionRange(1, 1)
  vi.runAllTimers()
  expect(chosen()).toEqual([0, 0])
})

it('calls nobody back who is in the next field', () => {
  fields[1]!.focus()
  vi.runAllTimers()
  expect(document.activeElement).toBe(fields[1])
  expect(chosen()).toEqual([0, 0])
})
