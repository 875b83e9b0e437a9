import { randomBytes } from 'node:crypto'
import { worldPart } from '../../World.ts'
import type { NetDrive, NetDriveItem } from './NetDrive.ts'

interface Target {
  drive: NetDrive
  parentId: string
  name: string
  type?: string
}

interface Session extends Target {
  /** Bytes that have come so far, in order. */
  chunks: Uint8Array[]
  received: number
}

/** Files on their way into Google Drive or OneDrive, which take them as ranges of bytes, one after another. */
export class RangeUploads {
  readonly #sessions = new Map<string, Session>()

  open(target: Target): string {
    const id = randomBytes(12).toString('hex')
    this.#sessions.set(id, { ...target, chunks: [], received: 0 })
    return id
  }

  close(id: string): boolean {
    return this.#sessions.delete(id)
  }

  /**
   * Takes what "bytes FIRST-LAST/SIZE" names and answers the file once it is whole, else how much has come.
   * A range that doesn't follow the last one is left aside. Undefined when no such upload is open.
   */
  take(id: string, range: string | undefined, bytes: Uint8Array): NetDriveItem | number | undefined {
    const session = this.#sessions.get(id)
    if (!session) return undefined
    const [, first, size] = /^bytes (\d+)-\d+\/(\d+)$/.exec(range ?? '') ?? []
    if (Number(first) === session.received) {
      session.chunks.push(bytes)
      session.received += bytes.length
    }
    if (session.received !== Number(size)) return session.received
    this.#sessions.delete(id)
    const { drive, parentId, name, type, chunks, received } = session
    return drive.write(parentId, name, { chunks, size: received }, type)
  }
}

export const rangeUploads = worldPart(() => new RangeUploads())

interface Agreement {
  path: string
  /** Digests of all pieces, as the page has announced them. */
  digests: string[]
  pieces: Map<number, { digest: string; bytes: Uint8Array }>
}

/** Files on their way into Baidu Netdisk: announced by their digests, then sent in pieces. */
export const agreements = worldPart(() => new Map<string, Agreement>())

/** A link at Baidu Netdisk under which others get a file. */
export interface Share {
  drive: NetDrive
  id: string
  password: string
  endsAt: number
}

export const shares = worldPart(() => new Map<string, Share>())
