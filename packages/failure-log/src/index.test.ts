/*
 * Checks the one line made of each kind of failure. Some errors carry fields marked "secret", and
 * the exact match of the whole line shows that none of them gets into it.
 */
import { expect, it } from 'vitest'
import { describeFailure } from './index.ts'

it.each([
  ['an HTTP error', Object.assign(new Error('Request failed'), { code: 'ERR_BAD_REQUEST', config: { headers: { token: 'secret' } }, response: { status: 401, data: 'secret' } }), 'Error, Request failed, status 401, code ERR_BAD_REQUEST'],
  ['a refused envelope', { code: 1, msg: 'wrong password', data: { access_token: 'secret' } }, 'wrong password, code 1'],
  ['a plain text', 'timed out', 'timed out'],
  ['nothing', undefined, 'undefined'],
])('tells %s without its secrets', (_case, error, told) => {
  expect(describeFailure(error)).toBe(told)
})
