import { expect, it } from 'vitest'
import { encryptAes } from '../../shell/http/ciphers'
import { readAddress } from '../../shell/session/addressTokens'
import { readAccount } from './readAccount'

const offset = '00000000000000fe'
const account = { uuid: 'a', email: 'xiaoyu@school.example', note: '' }

/** One payload in which each sign that addresses change stands at least once. */
function findPayload(): string {
  for (;; account.note += 'x') {
    const payload = encryptAes(JSON.stringify(account), offset)
    if (['+', '/', '='].every((sign) => payload.includes(sign))) return payload
  }
}

it.each([
  ['as it is', (payload: string) => payload],
  ['escaped once', encodeURIComponent],
  ['escaped twice', (payload: string) => encodeURIComponent(encodeURIComponent(payload))],
])('reads the account of a provider whose address holds it %s', (_delivery, deliver) => {
  const query = `offset=${offset}&content=${deliver(findPayload())}`
  for (const address of [`http://app/#/redirectPage/google?${query}`, `http://app/?${query}#/redirectPage/google`]) {
    expect(readAccount(readAddress(address).content!, offset)).toEqual(account)
  }
})
