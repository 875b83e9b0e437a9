import { readdirSync, readFileSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { contentType } from '../staticFiles.ts'
import type { StoredObject } from './ObjectStore.ts'

const folder = join(import.meta.dirname, '../seed/resources')

let loaded: [string, StoredObject][] | undefined

/** The files of `seed/resources`, stored below "samples/" of every board from the start. */
export function sampleFiles(): [string, StoredObject][] {
  return loaded ??= readdirSync(folder).map((name) => {
    const bytes = readFileSync(join(folder, name))
    const modifiedAt = statSync(join(folder, name)).mtime
    return [`samples/${name}`, { chunks: [bytes], size: bytes.length, type: contentType(name), etag: `"${name}"`, modifiedAt }]
  })
}
