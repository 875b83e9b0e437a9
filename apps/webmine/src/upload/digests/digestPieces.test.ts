/*
 * Compares `digestPieces` with Node's own MD5 over the same byte ranges, for empty files, exact
 * multiples and a shorter last piece.
 */
import { createHash } from 'node:crypto'
import { expect, it } from 'vitest'
import { digestPieces } from './digestPieces'

const megabyte = 1024 * 1024
/**
 * One megabyte more than a single read of 16, so the whole-file case spans two reads; the prime
 * 251 starts each piece at another value.
 */
const bytes = Uint8Array.from({ length: 17 * megabyte }, (_, index) => index % 251)
const md5 = (start: number, end: number) => createHash('md5').update(bytes.subarray(start * megabyte, end * megabyte)).digest('hex')

it.each([
  ['in pieces', 17, 4, [md5(0, 4), md5(4, 8), md5(8, 12), md5(12, 16), md5(16, 17)]],
  ['in whole pieces', 8, 4, [md5(0, 4), md5(4, 8)]],
  ['that is empty, in pieces', 0, 4, []],
  ['as a whole', 17, undefined, [md5(0, 17)]],
  ['as a whole, though it is empty', 0, undefined, [md5(0, 0)]],
])('digests a file %s', async (_case, size, piece, digests) => {
  const file = new Blob([bytes.subarray(0, size * megabyte)])
  expect(await digestPieces(file, { algorithm: 'md5', pieceSize: piece && piece * megabyte })).toEqual(digests)
})
