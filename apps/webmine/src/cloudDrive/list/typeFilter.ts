import { suffixOf } from '../../resources/files/extensions'
import { fileSuffixGroups } from '../../resources/files/fileSuffixGroups'
import type { ResourceFilter, ResourceRecord } from '../../resources/ResourceRecord'

/** The file types that the list's header offers, each with the key of its text and its extensions. */
const suffixesOfTypes = {
  ppt: ['ppt', 'pptx', 'qlmf'],
  word: ['doc', 'docx'],
  pdf: ['pdf'],
  excel: ['xls', 'xlsx'],
  image: ['gif', 'png', 'jpg', 'jpeg', 'webp'],
  video: ['webm', 'mp4', 'ogv'],
  audio: ['ogg', 'mp3'],
  other: [],
}

type SuffixFilter = Pick<ResourceFilter, 'fileSuffixs' | 'suffixType'>
type FileType = keyof typeof suffixesOfTypes

export const fileTypes = Object.keys(suffixesOfTypes) as FileType[]

/** "all" and single types exclude each other: the one ticked last stays. Every single type is all. */
export function chooseTypes(before: string[], now: string[]): string[] {
  const types = now.filter((type) => type !== 'all')
  const isAllNew = now.includes('all') && !before.includes('all')
  return isAllNew || !types.length || types.length === fileTypes.length ? ['all'] : types
}

export function toSuffixFilter(types: string[]): SuffixFilter {
  const chosen = fileTypes.filter((type) => types.includes(type))
  return { fileSuffixs: chosen.flatMap((type) => suffixesOfTypes[type]), suffixType: types.includes('other') ? '1' : '' }
}

/** The types that a list is narrowed to, whoever has done it. */
export function typesOf({ fileSuffixs, suffixType }: SuffixFilter): string[] {
  const listed = fileTypes.filter((type) => suffixesOfTypes[type].some((suffix) => fileSuffixs.includes(suffix)))
  if (suffixType !== '1') return listed.length ? listed : ['all']
  return isRest(fileSuffixs) ? ['other'] : [...listed, 'other']
}

/** With every known type listed, "other" means these alone. */
function isRest(fileSuffixs: string[]): boolean {
  return fileSuffixGroups.other.fileSuffixs.every((known) => fileSuffixs.includes(known))
}

const knownSuffixes = new Set([...Object.values(suffixesOfTypes).flat(), ...fileSuffixGroups.other.fileSuffixs])

/** Whether a list that is narrowed like this holds a file, as the service would decide. */
export function showsFile({ searchValue, fileSuffixs, suffixType }: ResourceFilter, { resourceName, filePath }: ResourceRecord): boolean {
  if (!resourceName.toLowerCase().includes(searchValue.toLowerCase())) return false
  const suffix = suffixOf(filePath).slice(1).toLowerCase()
  const isListed = fileSuffixs.includes(suffix)
  if (suffixType !== '1') return isListed || !fileSuffixs.length
  return !knownSuffixes.has(suffix) || (isListed && !isRest(fileSuffixs))
}
