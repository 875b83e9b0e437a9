import type { HostKind } from '../hosts/types.ts'
import { Answer } from './exchange.ts'
import type { Fault } from './faults.ts'
import { hostSession } from './HostSession.ts'
import type { Service } from './service.ts'
import { forgetWorld, worldOf } from './World.ts'

/**
 * The switches behind the whiteboard page and the tests, at /control/BOARD/… of the door's address:
 *
 *   GET    host/KIND            what the host remembers, its calls, what it was handed, windows that it opened
 *   PATCH  host/KIND            change what it remembers, such as {language: "en"}
 *   POST   host/KIND/sign-in    {account}; sign-out without a body
 *   POST   host/KIND/run        {app, name, args, page}: call a function that a page has published
 *   GET    requests             what the pages asked the services
 *   POST   faults               a fault on demand; DELETE takes all back
 *   POST   switch/NAME          a switch of a service's own, with its value as body
 *   DELETE (nothing)            forget the board
 */
export async function control(method: string, path: string, body: any, services: Service[]): Promise<unknown> { // oxlint-disable-line typescript/no-explicit-any -- each switch reads its own body
  const [board = '', subject = '', name = '', action = ''] = path.split('/').map(decodeURIComponent)
  const world = worldOf(board)
  const key = `${method} ${subject}${action ? ` ${action}` : ''}`
  const host = () => hostSession(world, name as HostKind)
  switch (key) {
    case 'DELETE ':
      return forgetWorld(board)
    case 'GET host': {
      const { state, calls, handovers, opened } = host()
      return { state, calls, handovers, opened }
    }
    case 'PATCH host':
      return host().change(body)
    case 'POST host sign-in':
      return host().signIn(body?.account)
    case 'POST host sign-out':
      return host().signOut()
    case 'POST host run':
      return { value: await host().run(body.app, body.name, body.args ?? [], body.page) }
    case 'GET requests':
      return world.requests
    case 'GET faults':
      return world.faults
    case 'POST faults':
      return void world.faults.push(body as Fault)
    case 'DELETE faults':
      return void world.faults.splice(0)
    case 'POST switch': {
      const found = services.map((service) => service.controls?.[name]).find(Boolean)
      return found ? found(world, body) : new Answer(404, { error: `No switch ${name}` })
    }
    default:
      return new Answer(404, { error: `No control ${method} ${path}` })
  }
}
