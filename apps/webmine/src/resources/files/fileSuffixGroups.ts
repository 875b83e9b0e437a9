interface SuffixGroup {
  fileSuffixs: string[]
  suffixType?: string
}

const suffixes = {
  ppt: ['ppt', 'pptx'],
  word: ['doc', 'docx'],
  pdf: ['pdf'],
  excel: ['xls', 'xlsx'],
  image: ['png', 'jpg', 'jpeg', 'gif', 'bmp', 'webp'],
  video: ['mp4', 'avi', 'mov', 'wmv', 'flv', 'mkv'],
  audio: ['mp3', 'wav', 'aac', 'm4a'],
}

/** The services compare suffixes as they were stored: with the dot or without it. */
const withAndWithoutDot = (names: string[]) => names.flatMap((name) => [name, `.${name}`])

/** File types that the drive's lists are narrowed to; "other" is whatever none of the rest has. */
export const fileSuffixGroups: Record<keyof typeof suffixes | 'other', SuffixGroup> = {
  ppt: { fileSuffixs: withAndWithoutDot(suffixes.ppt) },
  word: { fileSuffixs: withAndWithoutDot(suffixes.word) },
  pdf: { fileSuffixs: withAndWithoutDot(suffixes.pdf) },
  excel: { fileSuffixs: withAndWithoutDot(suffixes.excel) },
  image: { fileSuffixs: withAndWithoutDot(suffixes.image) },
  video: { fileSuffixs: withAndWithoutDot(suffixes.video) },
  audio: { fileSuffixs: withAndWithoutDot(suffixes.audio) },
  other: { fileSuffixs: withAndWithoutDot(Object.values(suffixes).flat()), suffixType: '1' },
}
