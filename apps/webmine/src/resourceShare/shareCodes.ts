import type { SharedResource } from './SharedResource'
import type { LinkParams } from './shareTextbookApi'

/** Codes of the share service. */

const exercise = '9'
const resTypes: Record<string, string> = { 1: '3', 3: '3', 6: '3', 7: '3', 4: '5', [-1]: '7', [-10]: '36' }

/** Undefined for types that the service has no code for. A code of the old system holds as it is. */
export function resTypeOf({ resourceType, oldResourceType }: Pick<SharedResource, 'resourceType' | 'oldResourceType'>): string | undefined {
  return String(resourceType) === '2' ? exercise : oldResourceType || resTypes[resourceType]
}

/** A resource as its links name it: with every field, empty or not. */
export function linkSubjectOf(resource: SharedResource) {
  return {
    id: String(resource.id),
    resType: resTypeOf(resource),
    chapterId: String(resource.chapterId ?? ''),
    superiorsId: String(resource.superiorsId ?? ''),
    pwd: '',
    theirChapterId: '',
  } satisfies Partial<LinkParams>
}

export interface ShareTargets {
  toOthers: boolean
  toSchool: boolean
  toPlatform: boolean
}

const shareTypes: Record<string, string> = {
  toOthers: '1',
  toSchool: '2',
  'toOthers,toSchool': '3',
  toPlatform: '5',
  'toSchool,toPlatform': '6',
  'toOthers,toSchool,toPlatform': '7',
  'toOthers,toPlatform': '8',
}

/** Undefined when nobody is to get the resource. */
export function shareTypeOf(targets: ShareTargets): string | undefined {
  const order = ['toOthers', 'toSchool', 'toPlatform'] as const
  return shareTypes[order.filter((target) => targets[target]).join(',')]
}

/** How long a link works. */
export const shareValidity = [
  { value: '1', text: '1天' },
  { value: '2', text: '7天' },
  { value: '3', text: '30天' },
  { value: '4', text: '永久' },
]

/** For a link with a password: without letters and digits that look alike. */
export function newPassword(): string {
  const letters = 'abcdefghjkmnpqrstuvwxyz23456789'
  return [...crypto.getRandomValues(new Uint8Array(4))].map((byte) => letters[byte % letters.length]).join('')
}
