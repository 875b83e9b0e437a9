import type { Content } from '../../storage/ObjectStore.ts'

/** Drive kinds as the services name them. */
export const netDriveKinds = { baidu: 2, google: 3, oneDrive: 4 } as const
export type NetDriveKind = (typeof netDriveKinds)[keyof typeof netDriveKinds]

export interface NetDriveItem {
  id: string
  /** The folder that holds it; empty at the top. */
  parentId: string
  name: string
  isFolder: boolean
  type: string
  content: Content
  modifiedAt: number
  /** Google lists some files only once the teacher has picked them. */
  isUnpicked?: boolean
}

type NewItem = Pick<NetDriveItem, 'parentId' | 'name'> & Partial<NetDriveItem>

let lastId = 7_400_000

/** The files that one account has at its provider. Folder ids and paths are empty for the top. */
export class NetDrive {
  /** How much fits in; less than what is there makes the drive full. */
  quotaBytes = 15 * 1024 ** 3
  readonly #items = new Map<string, NetDriveItem>()

  constructor(readonly kind: NetDriveKind, readonly email: string, readonly userName: string, readonly userIconPath = '') {}

  get usedBytes(): number {
    return [...this.#items.values()].reduce((sum, { content }) => sum + content.size, 0)
  }

  hasRoomFor(bytes: number): boolean {
    return this.usedBytes + bytes <= this.quotaBytes
  }

  get(id: string): NetDriveItem | undefined {
    return this.#items.get(id)
  }

  all(): NetDriveItem[] {
    return [...this.#items.values()]
  }

  list(folderId = ''): NetDriveItem[] {
    return [...this.#items.values()].filter(({ parentId }) => parentId === folderId)
  }

  /** By a path of names such as "/教学/课件/春天.pptx", with or without the first stroke. */
  findByPath(path: string): NetDriveItem | undefined {
    let item: NetDriveItem | undefined
    for (const name of namesOf(path)) {
      item = this.#find(item?.id ?? '', name)
      if (!item) return undefined
    }
    return item
  }

  pathOf({ parentId, name }: NetDriveItem): string {
    const parent = this.#items.get(parentId)
    return `${parent ? this.pathOf(parent) : ''}/${name}`
  }

  /** Stores a file. A name that is taken gets a number: nothing is written over. */
  write(parentId: string, name: string, content: Content, type = ''): NetDriveItem {
    return this.add({ parentId, name: this.#freeName(parentId, name), content, type })
  }

  /** Gives the folder of that name, which is made when there is none. */
  makeFolder(parentId: string, name: string): NetDriveItem {
    const known = this.#find(parentId, name)
    return known?.isFolder ? known : this.add({ parentId, name: this.#freeName(parentId, name), isFolder: true })
  }

  /** Gives the id of the folder behind a path, with all folders on the way. */
  makePath(path: string): string {
    return namesOf(path).reduce((parentId, name) => this.makeFolder(parentId, name).id, '')
  }

  add(item: NewItem): NetDriveItem {
    const added = { isFolder: false, type: '', content: { chunks: [], size: 0 }, modifiedAt: Date.now(), ...item, id: String(++lastId) }
    this.#items.set(added.id, added)
    return added
  }

  #find(folderId: string, name: string): NetDriveItem | undefined {
    return this.list(folderId).find((item) => item.name === name)
  }

  #freeName(folderId: string, name: string): string {
    const taken = new Set(this.list(folderId).map((item) => item.name))
    const [, stem = name, suffix = ''] = /^(.+?)(\.[^.]+)?$/.exec(name) ?? []
    let free = name
    for (let number = 1; taken.has(free); number++) free = `${stem} (${number})${suffix}`
    return free
  }
}

function namesOf(path: string): string[] {
  return path.split('/').filter(Boolean)
}
