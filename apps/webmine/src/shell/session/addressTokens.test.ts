import { expect, it } from 'vitest'
import { getTokensFromRoute, getUrlParams, withoutTokens } from './addressTokens'

it.each([
  ['http://a/?x=1#/page?y=2', { y: '2' }],
  ['http://a/?x=1#/page', { x: '1' }],
  ['http://a/?name=%25E8%25AF%25BE', { name: '课' }],
  ['http://a/?rate=100%25', { rate: '100%' }],
])('reads the query of %s', (address, query) => {
  expect(getUrlParams(address)).toEqual(query)
})

it('finds tokens in front of and behind "#", and in the route first', () => {
  const address = 'http://a/?token=front&oldSystemToken=old#/cloudSpace?token=behind'
  expect(getTokensFromRoute(undefined, address)).toEqual({ token: 'behind', oldSystemToken: 'old' })
  expect(getTokensFromRoute({ query: { token: 'route' } }, address)).toEqual({ token: 'route', oldSystemToken: 'old' })
})

it.each([
  ['http://a/?token=1&oldSystemToken=2#/cloudSpace', 'http://a/#/cloudSpace'],
  ['http://a/?x=1&token=1#/page?type=ppt&token=2&y=3', 'http://a/?x=1#/page?type=ppt&y=3'],
  ['http://a/#/page?mytoken=1', 'http://a/#/page?mytoken=1'],
])('takes the tokens out of %s', (address, clean) => {
  expect(withoutTokens(address)).toBe(clean)
})
