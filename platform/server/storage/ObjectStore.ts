import { randomBytes } from 'node:crypto'
import { worldPart } from '../World.ts'
import { sampleFiles } from './sampleFiles.ts'

/** Bytes as they came in, unjoined: a long video is never copied as a whole. */
export interface Content {
  chunks: Uint8Array[]
  size: number
}

export interface StoredObject extends Content {
  type: string
  etag: string
  modifiedAt: Date
}

interface Part extends Content {
  etag: string
}

interface OpenUpload {
  name: string
  type: string
  parts: Map<number, Part>
}

/** What one board has stored, in memory: a fresh board has the sample files and nothing else. */
export class ObjectStore {
  readonly #objects = new Map<string, StoredObject>(sampleFiles())
  readonly #uploads = new Map<string, OpenUpload>()

  get(name: string): StoredObject | undefined {
    return this.#objects.get(name)
  }

  put(name: string, type: string, content: Content): StoredObject {
    const stored = { ...content, type, etag: newEtag(), modifiedAt: new Date() }
    this.#objects.set(name, stored)
    return stored
  }

  delete(name: string): void {
    this.#objects.delete(name)
  }

  openUpload(name: string, type: string): string {
    const id = randomBytes(16).toString('hex').toUpperCase()
    this.#uploads.set(id, { name, type, parts: new Map() })
    return id
  }

  /** An upload belongs to one object: its id alone opens nothing. */
  findUpload(id: string, name: string): OpenUpload | undefined {
    const upload = this.#uploads.get(id)
    return upload?.name === name ? upload : undefined
  }

  putPart(upload: OpenUpload, number: number, content: Content): Part {
    const part = { ...content, etag: newEtag() }
    upload.parts.set(number, part)
    return part
  }

  /** Joins the named parts into the object; undefined when one of them isn't what was sent. */
  completeUpload(id: string, upload: OpenUpload, named: { number: number; etag: string }[]): StoredObject | undefined {
    const parts = named.map(({ number, etag }) => {
      const part = upload.parts.get(number)
      return part?.etag === etag ? part : undefined
    })
    if (!parts.length || parts.includes(undefined)) return undefined
    const whole = parts as Part[]
    this.#uploads.delete(id)
    return this.put(upload.name, upload.type, {
      chunks: whole.flatMap((part) => part.chunks),
      size: whole.reduce((sum, part) => sum + part.size, 0),
    })
  }

  abortUpload(id: string): void {
    this.#uploads.delete(id)
  }
}

export const objects = worldPart(() => new ObjectStore())

function newEtag(): string {
  return `"${randomBytes(16).toString('hex').toUpperCase()}"`
}
