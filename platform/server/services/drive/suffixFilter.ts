/** The file types that pages narrow lists to, each by what its files end in. */
const knownTypes = [
  ['ppt', 'pptx', 'qlmf'],
  ['doc', 'docx'],
  ['pdf'],
  ['xls', 'xlsx'],
  ['gif', 'png', 'jpg', 'jpeg', 'bmp', 'webp'],
  ['webm', 'mp4', 'ogv', 'avi', 'mov', 'wmv', 'flv', 'mkv'],
  ['ogg', 'mp3', 'wav', 'aac', 'm4a'],
]
const knownSuffixes = new Set(knownTypes.flat())

const plain = (suffix: string) => suffix.replace(/^\./, '').toLowerCase()

/**
 * Whether a file passes a list's filter. `suffixType` "1" adds the files of no known type; with every known
 * type listed it means these alone.
 */
export function suffixFilter(listed: string[] = [], suffixType = ''): (suffix: string) => boolean {
  const wanted = new Set(listed.map(plain))
  const withUnknown = suffixType === '1'
  if (!wanted.size && !withUnknown) return () => true
  const onlyUnknown = withUnknown && knownTypes.every((type) => type.some((suffix) => wanted.has(suffix)))
  return (suffix) => (withUnknown && !knownSuffixes.has(plain(suffix))) || (!onlyUnknown && wanted.has(plain(suffix)))
}
