/*
 * Finds files on disk for request paths and streams them with a content type and a cache rule.
 * `findFile` settles which file is meant, and `sendFile` expects such a path, since it sends
 * status 200 before the file is opened.
 */
import { createReadStream } from 'node:fs'
import { stat } from 'node:fs/promises'
import type { ServerResponse } from 'node:http'
import { extname, join, normalize } from 'node:path'

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.woff': 'font/woff',
  '.wasm': 'application/wasm',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
}

export function contentType(name: string): string {
  return types[extname(name).toLowerCase()] ?? 'application/octet-stream'
}

/** The file that a path names below a folder, a folder being its page; undefined when there is none. */
export async function findFile(folder: string, path: string): Promise<string | undefined> {
  // Decoding comes first, so that encoded dots and slashes are resolved too: "/a/%2E%2E/b.js"
  // becomes "b.js".
  const inside = normalize(decodeURIComponent(path)).replace(/^([/\\]|\.\.)+/, '')
  const candidate = join(folder, inside === '' || inside.endsWith('/') ? `${inside}index.html` : inside)
  const found = await stat(candidate).catch(() => undefined)
  // A folder named without its final slash is looked up again for its index page.
  if (found?.isDirectory()) return findFile(candidate, '/')
  return found?.isFile() ? candidate : undefined
}

export function sendFile(response: ServerResponse, path: string): void {
  // A year in the cache suits only files whose name changes with their content.
  const immutable = /[/\\]assets[/\\]/.test(path)
  response.writeHead(200, {
    'content-type': contentType(path),
    'cache-control': immutable ? 'public, max-age=31536000, immutable' : 'no-cache',
  })
  createReadStream(path).pipe(response)
}
