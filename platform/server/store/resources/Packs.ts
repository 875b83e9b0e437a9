import type { ChapterNode, Textbook } from '../exercises/curriculum.ts'
import type { Resource } from './Resource.ts'

/** Files that a teacher has shared together on the own homepage, under one chapter of a textbook. */
export interface Pack {
  id: number
  ownerId: number
  textbook: Textbook
  chapter: ChapterNode
  sharedAt: number
  /** As they were when they were shared; `usedTimes` counts how often each has been quoted. */
  files: Resource[]
}

export class Packs {
  #packs: Pack[] = []
  #lastId = 8000

  add(pack: Omit<Pack, 'id'>): Pack {
    const added = { ...pack, id: ++this.#lastId }
    this.#packs.push(added)
    return added
  }

  get(id: number): Pack | undefined {
    return this.#packs.find((pack) => pack.id === id)
  }

  /** Of one teacher or of several, the latest first. */
  of(...ownerIds: number[]): Pack[] {
    return this.#packs.filter(({ ownerId }) => ownerIds.includes(ownerId)).sort((one, other) => other.sharedAt - one.sharedAt)
  }

  findFile(id: number): Resource | undefined {
    return this.#packs.flatMap(({ files }) => files).find((file) => file.id === id)
  }

  remove(id: number): void {
    this.#packs = this.#packs.filter((pack) => pack.id !== id)
  }
}
