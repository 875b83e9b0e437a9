import { type Listing, type ListQuery, listResources } from './listResources.ts'
import type { Resource, ResourceFields, ResourceTree } from './Resource.ts'

export interface BinEntry extends ResourceTree {
  deletedAt: number
}

/** The drive of one teacher. Ids of others mean nothing here, so nobody changes what isn't theirs. */
export class Drive {
  quotaBytes = 5 * 1024 ** 3
  /** What was deleted, the latest first. */
  bin: BinEntry[] = []
  readonly #resources = new Map<number, Resource>()

  constructor(readonly teacherId: number, readonly newId: () => number) {}

  get usedBytes(): number {
    let bytes = 0
    for (const { size } of this.#resources.values()) bytes += size
    return bytes
  }

  get(id: number): Resource | undefined {
    return this.#resources.get(id)
  }

  list(query: ListQuery): Listing<Resource> {
    const within = query.parentId !== undefined && query.search ? this.inside([query.parentId]) : [...this.#resources.values()]
    return listResources(within, query)
  }

  /** All that lies in the folders, at any depth, without the folders themselves. */
  inside(folderIds: number[]): Resource[] {
    const found: Resource[] = []
    for (let level = new Set(folderIds); level.size;) {
      const next = [...this.#resources.values()].filter(({ parentId }) => level.has(parentId))
      found.push(...next)
      level = new Set(next.map(({ id }) => id))
    }
    return found
  }

  create(fields: ResourceFields): Resource {
    const now = Date.now()
    const resource = {
      parentId: 0, isFolder: false, suffix: '', filePath: '', size: 0, createdAt: now, updatedAt: now, ...fields, id: this.newId(),
    }
    this.#resources.set(resource.id, resource)
    return resource
  }

  /** Renames or edits; undefined when there is no such resource. */
  change(id: number, fields: Partial<ResourceFields>): Resource | undefined {
    const resource = this.#resources.get(id)
    return resource && Object.assign(resource, { updatedAt: Date.now() }, fields)
  }

  /** Answers false, and moves nothing, when there is no such folder or it would end up in itself. */
  move(ids: number[], parentId: number): boolean {
    if (parentId !== 0 && !this.#resources.get(parentId)?.isFolder) return false
    if (ids.includes(parentId) || this.inside(ids).some(({ id }) => id === parentId)) return false
    for (const id of ids) {
      const resource = this.#resources.get(id)
      if (resource) resource.parentId = parentId
    }
    return true
  }

  /** A copy to keep elsewhere: later changes here don't reach it. */
  treeOf(id: number): ResourceTree | undefined {
    const top = this.#resources.get(id)
    return top && { top: { ...top }, inside: this.inside([id]).map((resource) => ({ ...resource })) }
  }

  /** Puts a tree into a folder as new resources: a copy within the drive, or what another teacher shared. */
  add({ top, inside }: ResourceTree, parentId: number, name = top.name): Resource {
    const now = Date.now()
    const created = this.create({ ...top, name, parentId, createdAt: now, updatedAt: now })
    const newIds = new Map([[top.id, created.id]])
    // Folders stand before what they hold.
    for (const resource of inside) newIds.set(resource.id, this.create({ ...resource, parentId: newIds.get(resource.parentId)! }).id)
    return created
  }

  delete(ids: number[]): void {
    for (const id of ids) {
      const tree = this.treeOf(id)
      if (!tree) continue
      for (const resource of [tree.top, ...tree.inside]) this.#resources.delete(resource.id)
      this.bin.unshift({ ...tree, deletedAt: Date.now() })
    }
  }

  /** Puts resources back where they were, or at the top when that folder is gone. */
  restore(ids: number[]): void {
    for (const { top, inside } of this.#takeFromBin(ids)) {
      const parentId = this.#resources.has(top.parentId) ? top.parentId : 0
      for (const resource of [{ ...top, parentId }, ...inside]) this.#resources.set(resource.id, resource)
    }
  }

  deleteForGood(ids: number[]): void {
    this.#takeFromBin(ids)
  }

  #takeFromBin(ids: number[]): BinEntry[] {
    const taken = this.bin.filter(({ top }) => ids.includes(top.id))
    this.bin = this.bin.filter((entry) => !taken.includes(entry))
    return taken
  }
}
