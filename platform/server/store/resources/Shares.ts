import type { Drive } from './Drive.ts'
import type { Pack } from './Packs.ts'
import type { Resource, ResourceTree } from './Resource.ts'

/** Resources that one teacher has sent to another, as they were at that time. */
export interface Share {
  id: number
  fromId: number
  toId: number
  comment: string
  sharedAt: number
  state: 'pending' | 'received' | 'ignored'
  files: { tree: ResourceTree; isReceived: boolean }[]
  /** The pack that was sent as a whole. */
  pack?: Pack
}

export class Shares {
  readonly #shares: Share[] = []

  send(from: Drive, toId: number, resourceIds: number[], comment: string, sharedAt = Date.now()): Share {
    const trees = resourceIds.map((id) => from.treeOf(id)).filter((tree) => tree !== undefined)
    return this.#add({ fromId: from.teacherId, toId, comment, sharedAt }, trees)
  }

  /** Anyone may pass on the packs of a homepage. */
  sendPack(pack: Pack, fromId: number, toId: number, comment = '', sharedAt = Date.now()): Share {
    return this.#add({ fromId, toId, comment, sharedAt, pack }, pack.files.map((file) => ({ top: { ...file }, inside: [] })))
  }

  #add(details: Omit<Share, 'id' | 'state' | 'files'>, trees: ResourceTree[]): Share {
    const files = trees.map((tree) => ({ tree, isReceived: false }))
    const share: Share = { ...details, id: 500 + this.#shares.length, state: 'pending', files }
    this.#shares.push(share)
    return share
  }

  /** What was sent to a teacher, the latest first. */
  sentTo(teacherId: number): Share[] {
    return this.#shares.filter(({ toId }) => toId === teacherId).sort((one, other) => other.sharedAt - one.sharedAt)
  }

  /**
   * Takes what is left of a share into a folder, or one of its files; a share of which only files were taken stays
   * pending.
   */
  receive(share: Share, drive: Drive, parentId: number, resourceId?: number): Resource[] {
    const wanted = share.files.filter(({ tree, isReceived }) => !isReceived && (resourceId === undefined || tree.top.id === resourceId))
    if (resourceId === undefined) share.state = 'received'
    return wanted.map((file) => {
      file.isReceived = true
      return drive.add(file.tree, parentId)
    })
  }
}
