import { readdirSync, readFileSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { contentType } from '../staticFiles.ts'
import type { StoredObject } from './ObjectStore.ts'

const seed = join(import.meta.dirname, '../seed')

/** Folders of the seed, and where the storage keeps their files. */
const folders = { resources: 'samples', coursewareTemplates: 'courseware-template' }

let loaded: [string, StoredObject][] | undefined

/** The files that every board has stored from the start: those of the teachers' drives, and the templates of courseware. */
export function sampleFiles(): [string, StoredObject][] {
  return loaded ??= Object.entries(folders).flatMap(([folder, place]) => readdirSync(join(seed, folder)).map((name): [string, StoredObject] => {
    const file = join(seed, folder, name)
    const bytes = readFileSync(file)
    return [`${place}/${name}`, { chunks: [bytes], size: bytes.length, type: contentType(name), etag: `"${encodeURIComponent(name)}"`, modifiedAt: statSync(file).mtime }]
  }))
}
