/*
 * Turns a raw HTTP request into the parts that the storage works with, leaving the body unread
 * until somebody asks for it.
 */
import type { IncomingMessage } from 'node:http'
import type { Content } from './ObjectStore.ts'

/** A request to the bucket "files", taken apart. */
export interface StorageRequest {
  method: string
  /** The object's name; empty for the bucket itself. */
  name: string
  query: URLSearchParams
  headers: IncomingMessage['headers']
  read: () => Promise<Content>
}

export function readStorageRequest(request: IncomingMessage): StorageRequest {
  // The base only completes the bare path: "/files/a%20b.png?uploads" gives the name "a b.png".
  const { pathname, searchParams } = new URL(request.url ?? '/', 'http://localhost')
  return {
    method: request.method ?? 'GET',
    name: decodeURIComponent(pathname.slice('/files/'.length)),
    query: searchParams,
    headers: request.headers,
    // Call this once at most, because the stream can't be read again.
    read: async () => {
      const chunks: Uint8Array[] = []
      let size = 0
      for await (const chunk of request) {
        chunks.push(chunk)
        size += chunk.length
      }
      return { chunks, size }
    },
  }
}
