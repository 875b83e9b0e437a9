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

type FileType = keyof typeof suffixesOfTypes

export const fileTypes = Object.keys(suffixesOfTypes) as FileType[]

/** "all" and single types exclude each other: the one ticked last stays. */
export function chooseTypes(before: string[], now: string[]): string[] {
  const types = now.filter((type) => type !== 'all')
  const isAllNew = now.includes('all') && !before.includes('all')
  return isAllNew || !types.length ? ['all'] : types
}

export function toSuffixFilter(types: string[]): { fileSuffixs: string[]; suffixType: string } {
  const chosen = fileTypes.filter((type) => types.includes(type))
  return { fileSuffixs: chosen.flatMap((type) => suffixesOfTypes[type]), suffixType: types.includes('other') ? '1' : '' }
}
