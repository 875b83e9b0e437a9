import { worldPart } from '../World.ts'
import { AccessRecords } from './resources/AccessRecords.ts'
import { addPacks } from './resources/addPacks.ts'
import { addSamples } from './resources/addSamples.ts'
import { Drive } from './resources/Drive.ts'
import { Packs } from './resources/Packs.ts'
import type { Resource } from './resources/Resource.ts'
import { Shares } from './resources/Shares.ts'

export { accessKinds } from './resources/AccessRecords.ts'
export { type ListQuery, pageOf } from './resources/listResources.ts'
export type { Pack } from './resources/Packs.ts'
export { type Resource, resourceTypes } from './resources/Resource.ts'

/** What teachers keep and share: one store for all back ends, each of which puts it into words of its own. */
export class Resources {
  readonly shares = new Shares()
  readonly packs = new Packs()
  readonly accessRecords = new AccessRecords()
  readonly #drives = new Map<number, Drive>()
  #lastId = 20_000

  constructor() {
    addSamples(this)
    addPacks(this)
  }

  driveOf(teacherId: number): Drive {
    let drive = this.#drives.get(teacherId)
    if (!drive) this.#drives.set(teacherId, (drive = new Drive(teacherId, () => ++this.#lastId)))
    return drive
  }

  /** A resource of whichever teacher, as a share link opens it. */
  find(id: number): { drive: Drive; resource: Resource } | undefined {
    for (const drive of this.#drives.values()) {
      const resource = drive.get(id)
      if (resource) return { drive, resource }
    }
    return undefined
  }
}

export const resources = worldPart(() => new Resources())
