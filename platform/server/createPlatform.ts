/*
 * Puts the apps, their services, the storage and the whiteboard behind one HTTP server. The host
 * header decides first: an address that names no app gets the control switches and the
 * whiteboard's files, while an app's origin tries storage, then services, then the app's files.
 * Service requests pass a step for faults and are usually logged before their answer goes out.
 * Sockets come in through the upgrade event instead, but look up their world by the same board
 * name, so they share its state with the requests.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import { join } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import { WebSocketServer } from 'ws'
import type { HostKind } from '../hosts/types.ts'
import { type Address, readAddress } from './address.ts'
import { AppFiles } from './AppFiles.ts'
import { control } from './control.ts'
import { Answer, type Exchange, readBody, readBytes, type UploadedFile } from './exchange.ts'
import { takeFault } from './faults.ts'
import { hostSession } from './HostSession.ts'
import { loadServices, Routing } from './routing.ts'
import { findFile, sendFile } from './staticFiles.ts'
import { serveStorage } from './storage/serveStorage.ts'
import { phone } from './store/phone.ts'
import { worldOf } from './World.ts'

const whiteboard = join(import.meta.dirname, '../dist/whiteboard')

type AppAddress = Extract<Address, { place: 'app' }>

/** The world around the apps in one process: their origins, the back ends behind them, the hosts and the storage. */
export async function createPlatform(options: { develop?: string } = {}): Promise<Server> {
  const apps = new AppFiles()
  if (options.develop) await apps.develop(options.develop)
  const routing = new Routing(await loadServices())

  const server = createServer((request, response) => {
    answer(request, response).catch((error: unknown) => {
      console.error(`${request.method} ${request.url}:`, error)
      // Once headers are out the status can't change, so breaking the connection is the only way
      // left to show the failure.
      if (!response.headersSent) send(response, new Answer(500, { error: String(error) }))
      else response.destroy()
    })
  })

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const address = readAddress(request.headers.host)
    // The request carries only path and query; the base just makes them parseable.
    const { pathname } = new URL(request.url ?? '/', 'http://localhost')
    if (address.place === 'door') return answerDoor(request, response, pathname)
    if (pathname.startsWith('/files/')) return serveStorage(request, response, worldOf(address.board))
    if (routing.owns(pathname)) return answerService(request, response, address, pathname)
    // The state is taken at this moment, so a page starts with what its host remembers now; later
    // changes reach it by socket.
    const host = { kind: address.kind, app: address.app, state: hostSession(worldOf(address.board), address.kind).state }
    if (!(await apps.serve(request, response, pathname, host))) send(response, new Answer(404, { error: `No ${pathname}` }))
  }

  async function answerDoor(request: IncomingMessage, response: ServerResponse, path: string): Promise<void> {
    if (path.startsWith('/control/')) {
      const body = await readBody(request)
      // `/control/demo/requests` arrives in control as `demo/requests`: the board first, then the
      // subject.
      return send(response, await control(request.method ?? 'GET', path.slice('/control/'.length), body, routing.services))
    }
    const found = await findFile(whiteboard, path)
    if (found) sendFile(response, found)
    else send(response, new Answer(404, { error: `No ${path}` }))
  }

  // The order matters: the body is read, then a fault may step in, then the handler runs, then the
  // log is written. A handler that throws leaves no log entry.
  async function answerService(request: IncomingMessage, response: ServerResponse, address: AppAddress, path: string): Promise<void> {
    const match = routing.find(request.method ?? 'GET', path)
    const exchange = await readExchange(request, address, path, match?.handler.takesFile)
    const { world } = exchange
    const fault = await takeFault(world, request.url ?? path)
    // Cut here, the request reaches neither handler nor log.
    if (fault?.cut === 'before') return void request.socket.destroy()
    let result: unknown
    // A fault with a status or a body replaces the handler, which then doesn't run; with a body
    // alone the status is 200.
    if (fault?.status || fault?.body !== undefined) result = new Answer(fault.status ?? 200, fault.body, fault.headers)
    else if (match) result = await match.handler({ ...exchange, params: match.params })
    else result = new Answer(404, { error: `No ${exchange.method} ${path}` })
    world.log({
      at: Date.now(),
      origin: exchange.origin,
      method: exchange.method,
      path,
      query: readQuery(exchange.query),
      headers: exchange.headers as Record<string, string>,
      body: withoutBytes(exchange.body),
      status: result instanceof Answer ? result.status : 200,
    })
    // By now the handler has done its work, unless the fault replaced it, and the log holds the
    // request: only the answer gets lost.
    if (fault?.cut === 'middle') {
      // Promises 100000 bytes but sends 10, so the client sees a body that breaks off. The short
      // wait gives them time to leave before the socket is destroyed.
      response.writeHead(200, { 'content-type': 'application/json', 'content-length': '100000' })
      response.write('{"code":0,')
      await wait(50)
      return void request.socket.destroy()
    }
    send(response, result)
  }

  const sockets = new WebSocketServer({ noServer: true })
  server.on('upgrade', (request, socket, head) => {
    const address = readAddress(request.headers.host)
    const { pathname } = new URL(request.url ?? '/', 'http://localhost')
    // `/watch/demo/phone` watches the phone of the board demo, `/watch/demo/QT` its QT host. This
    // comes before the check for an app's address, as the board stands in the path and the door
    // may ask, too.
    const watched = /^\/watch\/([^/]+)\/([^/]+)$/.exec(pathname)
    if (watched) {
      const world = worldOf(watched[1]!)
      const subject = watched[2] === 'phone' ? phone(world) : hostSession(world, watched[2] as HostKind)
      return sockets.handleUpgrade(request, socket, head, (open) => subject.connectWatcher(open))
    }
    if (address.place !== 'app') return socket.destroy()
    if (pathname === '/__host/socket') {
      return sockets.handleUpgrade(request, socket, head, (open) => hostSession(worldOf(address.board), address.kind).connectPage(open))
    }
    const accept = routing.findSocket(pathname)
    if (!accept) return socket.destroy()
    sockets.handleUpgrade(request, socket, head, (open) => {
      // An upgrade is a GET, so there is no body to wait for.
      void readExchange(request, address, pathname).then((exchange) => accept(open, exchange))
    })
  })

  // Doesn't listen yet: that is left to the caller.
  return server
}

/**
 * The params stay empty here; answerService fills them in from the matched route. Only a handler
 * that takes a file gets the body through readBytes.
 */
async function readExchange(request: IncomingMessage, address: AppAddress, path: string, takesFile = false): Promise<Exchange> {
  return {
    world: worldOf(address.board),
    origin: `http://${request.headers.host}`,
    method: request.method ?? 'GET',
    path,
    params: {},
    query: new URL(request.url ?? '/', 'http://localhost').searchParams,
    headers: request.headers,
    body: request.method === 'GET' ? undefined : await (takesFile ? readBytes : readBody)(request),
  }
}

/** The log outlives the requests: files in it would fill the memory. */
function withoutBytes(body: unknown): unknown {
  if (body instanceof Uint8Array) return { size: body.length }
  if (typeof body !== 'object' || body === null || Array.isArray(body)) return body
  return Object.fromEntries(Object.entries(body).map(([name, value]) => {
    // Object() lets null and plain values be taken apart as well. A field `{name: 'a.png', bytes}`
    // with 3 bytes is logged as `{name: 'a.png', size: 3}`; a field without bytes stays as it was.
    const { bytes, ...file } = Object(value) as Partial<UploadedFile>
    return [name, bytes instanceof Uint8Array ? { ...file, size: bytes.length } : value]
  }))
}

/**
 * A name given once yields a string, a repeated one a list: `a=1&b=2&a=3` becomes `{a: ['1', '3'],
 * b: '2'}`.
 */
function readQuery(query: URLSearchParams): Record<string, string | string[]> {
  return Object.fromEntries([...new Set(query.keys())].map((name) => {
    const values = query.getAll(name)
    return [name, values.length > 1 ? values : values[0]!]
  }))
}

/**
 * A plain result counts as 200, and undefined is sent as null, so the client can still parse JSON.
 * Bytes go out unchanged; their Answer has to name its own content-type in lower case to replace
 * the default.
 */
function send(response: ServerResponse, result: unknown): void {
  const { status, body, headers } = result instanceof Answer ? result : new Answer(200, result)
  const bytes = body instanceof Uint8Array ? body : JSON.stringify(body ?? null)
  response.writeHead(status, { 'content-type': 'application/json; charset=utf-8', 'cache-control': 'no-store', ...headers })
  response.end(bytes)
}
