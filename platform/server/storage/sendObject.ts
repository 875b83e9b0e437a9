/*
 * Answers a request for a stored object, with status, lengths and bytes all derived from one span.
 * The Range header is read into a start and an exclusive end, which then decide what is cut from
 * the object's chunks. A range that covers no byte ends early with 416.
 */
import type { ServerResponse } from 'node:http'
import { Readable } from 'node:stream'
import type { Content, StoredObject } from './ObjectStore.ts'
import type { StorageRequest } from './StorageRequest.ts'

/** Serves an object to a page: whole, or the range that a video player asks for. */
export function sendObject(response: ServerResponse, request: StorageRequest, object: StoredObject): void {
  const range = readRange(request.headers.range, object.size)
  const headers = {
    'content-type': object.type || 'application/octet-stream',
    'accept-ranges': 'bytes',
    'cache-control': 'no-cache',
    etag: object.etag,
    'last-modified': object.modifiedAt.toUTCString(),
  }
  if (range === 'outside') {
    response.writeHead(416, { 'content-range': `bytes */${object.size}` })
    response.end()
    return
  }
  const { start, end } = range ?? { start: 0, end: object.size }
  const partial = range ? { 'content-range': `bytes ${start}-${end - 1}/${object.size}` } : {}
  response.writeHead(range ? 206 : 200, { ...headers, ...partial, 'content-length': end - start })
  if (request.method === 'HEAD') response.end()
  else Readable.from(cut(object, start, end)).pipe(response)
}

function readRange(header: string | undefined, size: number): { start: number; end: number } | 'outside' | undefined {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? []
  if (!first && !last) return undefined
  // Without a first number the last one counts back from the end: of 1000 bytes, "bytes=-200"
  // gives 800 to 1000.
  const start = first ? Number(first) : Math.max(0, size - Number(last))
  const end = first && last ? Math.min(Number(last) + 1, size) : size
  return start < end ? { start, end } : 'outside'
}

function* cut({ chunks }: Content, start: number, end: number): Generator<Uint8Array> {
  let at = 0
  for (const chunk of chunks) {
    // Both bounds stop at 0 because subarray counts a negative one from the chunk's end, which
    // would send the wrong bytes.
    const piece = chunk.subarray(Math.max(0, start - at), Math.max(0, end - at))
    if (piece.length) yield piece
    at += chunk.length
  }
}
