import { createMD5, createSHA256 } from 'hash-wasm'

export interface DigestOptions {
  algorithm: 'md5' | 'sha256'
  /** Bytes of each piece, the last one being the rest; without it the file is one piece. */
  pieceSize?: number
}

/** Of a long video only this much lies in the memory at a time. */
const readAtOnce = 4 * 1024 * 1024

const hashers = { md5: createMD5, sha256: createSHA256 }

/** The digest of each piece of a file, as lower-case hexadecimal digits. */
export async function digestPieces(file: Blob, { algorithm, pieceSize }: DigestOptions): Promise<string[]> {
  const hasher = await hashers[algorithm]()
  const digests: string[] = []
  const count = pieceSize ? Math.ceil(file.size / pieceSize) : 1
  for (let index = 0; index < count; index++) {
    const piece = pieceSize ? file.slice(index * pieceSize, (index + 1) * pieceSize) : file
    hasher.init()
    for (let start = 0; start < piece.size; start += readAtOnce) {
      hasher.update(new Uint8Array(await piece.slice(start, start + readAtOnce).arrayBuffer()))
    }
    digests.push(hasher.digest())
  }
  return digests
}
