/*
 * Builds the side entries for browsing and translates between an entry's code and a page address.
 * `locationOf` turns a chosen code into a route, and `entryOf` goes the other way, from the
 * current route to the code to mark. Both read the same two tables, so a new file type or drive
 * needs just a row there to work in both directions.
 */
import type { RouteLocationNormalizedLoaded, RouteLocationRaw } from 'vue-router'
import type { CloudSpaceNavEntry, Translate } from './CloudSpaceNavEntry'

/** The way through the cloud space while the teacher looks at files. */

export const driveGroup = '10003'
export const googleDrive = '10006'

/** What the drive's page can show, each type with the key of its text. */
const fileTypes = [
  ['all-files', 'all'],
  ['ppt', 'ppt'],
  ['word', 'word'],
  ['pdf', 'pdf'],
  ['excel', 'excel'],
  ['image', 'image'],
  ['video', 'videos'],
  ['audio', 'audio'],
  ['other', 'other'],
] as const

const externalDrives = [
  { value: '10005', drive: 'oneDrive', bizType: '4' },
  { value: googleDrive, drive: 'googleDrive', bizType: '3' },
  { value: '10007', drive: 'baiduDrive', bizType: '2' },
]

export function localFileEntry(t: Translate, onClick: () => void): CloudSpaceNavEntry {
  return { name: t('cloudSpace.leftSide.localFile'), value: '10002', icon: 'cloud-space-localFile', onClick }
}

export function driveEntry(t: Translate): CloudSpaceNavEntry {
  return {
    name: t('cloudSpace.leftSide.velmoDrive'),
    value: driveGroup,
    icon: 'cloud-space-cloudDisk',
    type: 'collapse',
    children: fileTypes.map(([value, key]) => ({ name: t(`cloudSpace.leftSide.${key}`), value })),
  }
}

export function externalDriveEntries(t: Translate): CloudSpaceNavEntry[] {
  return externalDrives.map(({ value, drive }) => ({ name: t(`cloudSpace.leftSide.${drive}`), value, icon: `cloud-space-${drive}` }))
}

/**
 * A code that is no external drive becomes the `type` query: 'ppt' gives type=ppt. An unknown type
 * gets through here too, and `entryOf` then marks 'all-files' for it.
 */
export function locationOf(value: string): RouteLocationRaw {
  const external = externalDrives.find((drive) => drive.value === value)
  return external
    ? { path: '/cloudSpace/netDrive', query: { bizType: external.bizType } }
    : { path: '/cloudSpace/velmoCloudDrive', query: { type: value } }
}

/** The entry to mark for a page; undefined leaves the mark where it is. */
export function entryOf({ name, query }: Pick<RouteLocationNormalizedLoaded, 'name' | 'query'>): string | undefined {
  // A route without a name becomes the text 'undefined', which matches neither page.
  const page = String(name)
  if (page.includes('cloudSpace.velmoCloudDrive')) {
    return fileTypes.find(([value]) => value === query.type)?.[0] ?? 'all-files'
  }
  if (page.includes('cloudSpace.netDrive')) {
    // An unknown or absent `bizType` falls back to '10007', while '4' gives '10005'.
    return externalDrives.find(({ bizType }) => bizType === query.bizType)?.value ?? '10007'
  }
  return undefined
}
