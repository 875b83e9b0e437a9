import type { RouteLocationNormalizedLoaded, RouteLocationRaw } from 'vue-router'
import type { CloudSpaceNavEntry, Translate } from './CloudSpaceNavEntry'

/** The way through the cloud space while the teacher saves a file that the host hands over. */

/** The codes are this navigation's own: "10007" is another drive while browsing. */
const targets = [
  { value: '10007', drive: 'velmoDrive', icon: 'cloud-space-cloudDisk' },
  { value: '10008', drive: 'oneDrive', icon: 'cloud-space-oneDrive', bizType: '4' },
  { value: '10010', drive: 'baiduDrive', icon: 'cloud-space-baiduDrive', bizType: '2' },
]

export function saveEntries(t: Translate): CloudSpaceNavEntry[] {
  return targets.map(({ value, drive, icon }) => ({ name: t(`cloudSpace.leftSide.${drive}`), value, icon }))
}

export function saveLocationOf(value: string): RouteLocationRaw {
  const bizType = targets.find((target) => target.value === value)?.bizType
  return bizType
    ? { path: '/cloudSpace/saveNetDrive', query: { bizType } }
    : { path: '/cloudSpace/saveMyCloudDisk', query: { type: '0' } }
}

/** Nothing is saved into Google Drive: its page marks a code that no entry has. */
export function saveEntryOf({ name, query }: Pick<RouteLocationNormalizedLoaded, 'name' | 'query'>): string | undefined {
  if (String(name).includes('cloudSpace.saveMyCloudDisk')) return '10007'
  if (name !== 'cloudSpace.saveNetDrive') return undefined
  if (query.bizType === '3') return '10009'
  return query.bizType === '4' ? '10008' : '10010'
}
