import type { IncomingMessage, ServerResponse } from 'node:http'
import type { World } from '../World.ts'

/** The stand-in for the object storage: the bucket "files", below /files/ of every origin. */
export function serveStorage(_request: IncomingMessage, response: ServerResponse, _world: World): void {
  response.writeHead(404)
  response.end()
}
