import type { IncomingMessage, ServerResponse } from 'node:http'
import { type Fault, takeFault } from '../faults.ts'
import type { World } from '../World.ts'
import { answerObjects } from './answerObjects.ts'
import { sendRefusal, StorageRefusal } from './replies.ts'
import { readStorageRequest } from './StorageRequest.ts'

/**
 * The stand-in for the object storage: the bucket "files", below /files/ of every origin. Anyone reads, and
 * writing takes the temporary credentials of a voucher. Faults strike by path and query: "/files/" is the
 * whole storage, "partNumber=" every part of a long upload, "uploads" the start of one.
 */
export async function serveStorage(request: IncomingMessage, response: ServerResponse, world: World): Promise<void> {
  allowEveryPage(request, response)
  // Here the storage shares the apps' origins: opened in a tab, a teacher's file must not read the session there.
  response.setHeader('content-security-policy', 'sandbox')
  if (request.method === 'OPTIONS') return void response.writeHead(204).end()
  const fault = await takeFault(world, decodeURIComponent(request.url ?? ''))
  if (fault?.cut) return cutOff(request, response, fault.cut)
  try {
    if (fault?.status) throw new StorageRefusal(fault.status, fault.status < 500 ? 'AccessDenied' : 'ServiceUnavailable')
    await answerObjects(world, readStorageRequest(request), response)
  } catch (error) {
    // A page that cancels an upload breaks the line in the middle.
    if (request.destroyed && !request.complete) return
    if (!(error instanceof StorageRefusal)) throw error
    // The rest of a refused file is read and dropped, or the page sees a broken line instead of the reason.
    request.resume()
    sendRefusal(response, error)
  } finally {
    log(request, response, world)
  }
}

function allowEveryPage(request: IncomingMessage, response: ServerResponse): void {
  response.setHeader('access-control-allow-origin', '*')
  response.setHeader('access-control-allow-methods', 'GET, HEAD, PUT, POST, DELETE')
  response.setHeader('access-control-allow-headers', request.headers['access-control-request-headers'] ?? '*')
  response.setHeader('access-control-expose-headers', 'ETag, x-oss-request-id')
  response.setHeader('access-control-max-age', '600')
}

function cutOff(request: IncomingMessage, response: ServerResponse, when: NonNullable<Fault['cut']>): void {
  if (when === 'before') return void request.socket.destroy()
  if (request.method !== 'GET') {
    const cut = () => void request.socket.destroy()
    // A request without a body ends before any data comes.
    return void request.once('data', cut).once('end', cut)
  }
  response.writeHead(200, { 'content-length': 1_000_000 })
  response.write(Buffer.alloc(1000), () => request.socket.destroy())
}

function log({ headers, method = 'GET', url = '' }: IncomingMessage, { statusCode }: ServerResponse, world: World): void {
  const { pathname, searchParams } = new URL(url, 'http://localhost')
  world.log({
    at: Date.now(),
    origin: `http://${headers.host}`,
    method,
    path: decodeURIComponent(pathname),
    query: Object.fromEntries(searchParams),
    headers: headers as Record<string, string>,
    body: undefined,
    status: statusCode,
  })
}
