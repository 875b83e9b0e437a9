import { createMD5, createSHA256 } from 'hash-wasm'

export interface DigestOptions {
  algorithm: 'md5' | 'sha256'
  /** Bytes of each piece, the last one being the rest; without it the file is one piece. */
  pieceSize?: number
}

/** Few large reads are quickest; of a long video only two of them lie in the memory at a time. */
const readAtOnce = 16 * 1024 * 1024

const hashers = { md5: createMD5, sha256: createSHA256 }

/** The digest of each piece of a file, as lower-case hexadecimal digits. */
export async function digestPieces(file: Blob, { algorithm, pieceSize = Infinity }: DigestOptions): Promise<string[]> {
  const hasher = await hashers[algorithm]()
  const digests: string[] = []
  let left = pieceSize
  const finishPiece = () => {
    digests.push(hasher.digest())
    hasher.init()
    left = pieceSize
  }
  hasher.init()
  for await (const bytes of read(file)) {
    for (let at = 0; at < bytes.length;) {
      const part = bytes.subarray(at, at + left)
      hasher.update(part)
      at += part.length
      left -= part.length
      if (!left) finishPiece()
    }
  }
  if (left < pieceSize || pieceSize === Infinity) finishPiece()
  return digests
}

/** The next bytes are on their way while the last ones are worked on. */
async function* read(file: Blob): AsyncGenerator<Uint8Array> {
  const readFrom = (start: number) => file.slice(start, start + readAtOnce).arrayBuffer()
  let next = readFrom(0)
  for (let start = readAtOnce; start < file.size + readAtOnce; start += readAtOnce) {
    const bytes = new Uint8Array(await next)
    next = readFrom(start)
    yield bytes
  }
}
