import { extname } from 'node:path'
import samples from '../../seed/netDrives.json' with { type: 'json' }
import { sampleFiles } from '../../storage/sampleFiles.ts'
import { NetDrive, netDriveKinds } from './NetDrive.ts'

interface Sample {
  /** Without a file it is a folder. Files get the suffix of the file that they hold. */
  name: string
  /** One of the files of `seed/resources`. */
  file?: string
  daysAgo: number
  /** Makes one item a word, which replaces "{each}" in the name. */
  each?: string[]
  isUnpicked?: boolean
  inside?: Sample[]
}

interface SampleDrive {
  kind: keyof typeof netDriveKinds
  email: string
  userName: string
  userIconPath?: string
  boundBy?: number[]
  lapsedFor?: number[]
  items: Sample[]
}

const files = new Map(sampleFiles())

/** The drives that people have before anybody has bound one. */
export function sampleDrives(): { drive: NetDrive; boundBy?: number[]; lapsedFor?: number[] }[] {
  return (samples as SampleDrive[]).map(({ kind, email, userName, userIconPath, items, ...binding }) => {
    const drive = new NetDrive(netDriveKinds[kind], email, userName, userIconPath)
    addAll(drive, items, '')
    return { drive, ...binding }
  })
}

function addAll(drive: NetDrive, list: Sample[], parentId: string): void {
  for (const { name, file, daysAgo, each = [''], isUnpicked, inside = [] } of list) {
    const stored = file ? files.get(`samples/${file}`) : undefined
    each.forEach((word, number) => {
      const { id } = drive.add({
        parentId,
        name: name.replace('{each}', word) + extname(file ?? ''),
        isFolder: !file,
        ...(stored && { content: stored, type: stored.type }),
        modifiedAt: Date.now() - daysAgo * 86_400_000 - number * 600_000,
        isUnpicked,
      })
      addAll(drive, inside, id)
    })
  }
}
