/*
 * Seals voucher records with the cipher that readVoucher undoes, then checks the fields that come
 * out and the wording of each refusal.
 */
import { encryptCbc } from '@teaching/ciphers'
import { expect, it } from 'vitest'
import { readVoucher, storageOptions } from './voucher.ts'

const key = '0123456789abcdef'
const secretIv = 'fedcba9876543210'
const record = { accessKeyId: 'id', accessKeySecret: 'top-secret', securityToken: 'token', region: 'north', dir: 'a/', uploadType: 2 }
const seal = (text: string) => ({ ossOptions: encryptCbc(text, key, secretIv), secretIv })

it.each(['bucket', 'bucketName'])('opens a voucher that names its bucket "%s"', (field) => {
  const voucher = readVoucher(seal(JSON.stringify({ ...record, [field]: 'files' })), key)
  // A loose match, since a record with bucketName keeps that field beside the bucket filled from
  // it; uploadType shows that extra fields survive.
  expect(voucher).toMatchObject({ ...record, bucket: 'files' })
  expect(storageOptions(voucher)).toEqual({ region: 'north', bucket: 'files', accessKeyId: 'id', accessKeySecret: 'top-secret', stsToken: 'token' })
})

// The cut after 60 characters falls inside the name securityToken, so the broken JSON still holds
// the whole secret that no message may quote.
it.each([
  ['no reply', null, key],
  ['another key', seal(JSON.stringify(record)), 'another-key-0000'],
  ['a cut record', seal(JSON.stringify(record).slice(0, 60)), key],
  ['a record without credentials', seal('{}'), key],
])('refuses %s without telling what it read', (_case, reply, usedKey) => {
  // Anchored at both ends, so any text added to a message fails the test.
  expect(() => readVoucher(reply, usedKey)).toThrow(/^The (service sent no upload voucher|upload voucher cannot be read)$/)
})
