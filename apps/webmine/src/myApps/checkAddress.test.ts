/*
 * Runs isAddress and withScheme as one step, with null for a refused text.
 */
import { expect, it } from 'vitest'
import { isAddress, withScheme } from './checkAddress'

it.each([
  ['school.example/lessons?page=2', 'https://school.example/lessons?page=2'],
  ['ftp://files.school.cn', 'ftp://files.school.cn'],
  ['HTTPS://School.example', 'HTTPS://School.example'],
  ['javascript:alert(1)//school.cn', 'https://javascript:alert(1)//school.cn'],
  ['localhost', null],
  ['192.168.1.20', null],
  ['-school.cn', null],
  ['teacher@school.cn', null],
  [' school.cn', null],
])('takes "%s" as %s', (text, address) => {
  expect(isAddress(text) ? withScheme(text) : null).toBe(address)
})
