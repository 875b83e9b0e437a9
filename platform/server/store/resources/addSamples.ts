import { readFileSync } from 'node:fs'
import { extname, join } from 'node:path'
import samples from '../../seed/resources.json' with { type: 'json' }
import { sampleFiles } from '../../storage/sampleFiles.ts'
import type { Resources } from '../resources.ts'
import type { Drive } from './Drive.ts'
import { resourceTypes } from './Resource.ts'

export interface Sample {
  name: string
  /** One of the files of `seed/resources`; folders have none. */
  file?: string
  /** When it differs from what the suffix says. */
  type?: keyof typeof resourceTypes
  /** The document of a lesson plan: one of the files of `seed/plans`. */
  content?: string
  daysAgo: number
  course?: string
  grade?: string
  usedTimes?: number
  inside?: Sample[]
  /** Makes one resource a word, which replaces "{each}" in the name. */
  each?: string[]
}

interface SampleDrive {
  resources: Sample[]
  bin?: Sample[]
  sharedWith?: { teacher: number; names: string[]; comment: string; daysAgo: number }[]
}

const typeOfSuffix: Record<string, number> = {
  '.pptx': resourceTypes.courseware,
  '.mp4': resourceTypes.video,
  '.mp3': resourceTypes.audio,
  '.jpg': resourceTypes.picture,
  '.png': resourceTypes.picture,
}

const sizes = new Map(sampleFiles().map(([name, { size }]) => [name, size]))

/** Gives the demo teachers drives as they look in the middle of a term. */
export function addSamples(resources: Resources): void {
  for (const [teacherId, { resources: kept, bin = [], sharedWith = [] }] of Object.entries(samples as Record<string, SampleDrive>)) {
    const drive = resources.driveOf(Number(teacherId))
    addAll(drive, kept, 0)
    drive.delete(addAll(drive, bin, 0))
    for (const entry of drive.bin) entry.deletedAt = entry.top.updatedAt
    for (const { teacher, names, comment, daysAgo } of sharedWith) {
      const { records } = drive.list({ parentId: 0, where: ({ name }) => names.includes(name) })
      resources.shares.send(drive, teacher, records.map(({ id }) => id), comment, timeOf(daysAgo))
    }
  }
}

function addAll(drive: Drive, list: Sample[], parentId: number): number[] {
  return list.flatMap((sample) =>
    (sample.each ?? ['']).map((word) => addOne(drive, { ...sample, name: sample.name.replace('{each}', word) }, parentId)))
}

function addOne(drive: Drive, { name, file, type, content, daysAgo, course, grade, usedTimes, inside }: Sample, parentId: number): number {
  const time = timeOf(daysAgo)
  const common = { name, parentId, course, grade, usedTimes, createdAt: time, updatedAt: time }
  if (!file) {
    const folder = drive.create({ ...common, type: resourceTypes.folder, isFolder: true })
    addAll(drive, inside ?? [], folder.id)
    return folder.id
  }
  return drive.create({ ...common, ...fileFields({ file, type, content }) }).id
}

/** What a sample file brings with it. */
export function fileFields({ file = '', type, content }: Pick<Sample, 'file' | 'type' | 'content'>) {
  const suffix = extname(file)
  return {
    type: type ? resourceTypes[type] : typeOfSuffix[suffix] ?? resourceTypes.file,
    suffix,
    filePath: `/files/samples/${file}`,
    size: sizes.get(`samples/${file}`) ?? 0,
    content: content && readFileSync(join(import.meta.dirname, '../../seed/plans', content), 'utf8'),
  }
}

export function timeOf(daysAgo: number): number {
  return Date.now() - daysAgo * 86_400_000
}
