import type { Fault } from './faults.ts'

/** A request as the log keeps it, for the whiteboard page and for tests. */
export interface LoggedRequest {
  at: number
  origin: string
  method: string
  path: string
  query: Record<string, string | string[]>
  headers: Record<string, string>
  body: unknown
  status: number
}

/**
 * Everything that the back ends know of one board. Services keep their state in parts of it, so a board of
 * its own is a fresh platform, and tests never meet.
 */
export class World {
  readonly faults: Fault[] = []
  readonly requests: LoggedRequest[] = []
  readonly #parts = new Map<unknown, unknown>()

  constructor(readonly board: string) {}

  part<Part>(create: (world: World) => Part): Part {
    if (!this.#parts.has(create)) this.#parts.set(create, create(this))
    return this.#parts.get(create) as Part
  }

  log(request: LoggedRequest): void {
    this.requests.push(request)
    if (this.requests.length > 1000) this.requests.shift()
  }
}

/** Declares state that a service keeps in each world: `const drives = worldPart(() => new Drives())`, then `drives(world)`. */
export function worldPart<Part>(create: (world: World) => Part): (world: World) => Part {
  return (world) => world.part(create)
}

const worlds = new Map<string, World>()

export function worldOf(board: string): World {
  let world = worlds.get(board)
  if (!world) worlds.set(board, (world = new World(board)))
  return world
}

export function forgetWorld(board: string): void {
  worlds.delete(board)
}
