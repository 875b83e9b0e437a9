/*
 * Checks which addresses isWebAddress accepts; the script with an https address further on fails
 * because only the start of the text counts.
 */
import { expect, it } from 'vitest'
import { isWebAddress } from '.'

it.each([
  ['https://accounts.example/sign-in?a=1', true],
  ['HTTP://accounts.example', true],
  ['javascript:alert(1)//https://accounts.example', false],
  [' https://accounts.example', false],
  ['file:///C:/lesson.txt', false],
  ['data:text/html,x', false],
  ['//accounts.example', false],
  ['', false],
  [undefined, false],
])('%s may be opened: %s', (address, isAllowed) => {
  expect(isWebAddress(address)).toBe(isAllowed)
})
