import { shallowReactive } from 'vue'
import { type DictItem, getDictItems } from '../shell/services/dictionary'

/** Icons of file types, by extension or by the codes that the platform's dictionary explains. */

/** The platform's file types by their codes in the new and in the old system. */
const fileIconMap = shallowReactive(new Map<string, DictItem>())
const oldFileIconMap = shallowReactive(new Map<string, DictItem>())

const extensionsOfKinds: Record<string, string> = {
  pic: 'jpeg jpg png gif bmp tif psd ai cdr eps svg',
  audio: 'mp3 wma wav ape flac ogg aac',
  video: 'mp4 flv f4v webm m4v mov 3gp 3g2 rm rmvb wmv avi asf mpg mpeg mpe ts div dv divx vob dat mkv lavf cpk dirac ram qt fli flc mod',
  excel: 'xls xlsx',
  ppt: 'ppt pptx',
  word: 'doc docx',
  flash: 'swf fla',
  pdf: 'pdf',
  txt: 'txt',
  zip: 'zip rar tgz 7z gz bz2',
  kj: 'qlmf',
}
const kinds = new Map(Object.entries(extensionsOfKinds).flatMap(([kind, list]) => list.split(' ').map((extension) => [`.${extension}`, kind])))

const unknown = 'file-icon-unknown'

async function loadingFileIconDict(): Promise<void> {
  const { data } = await getDictItems({ enCodeName: 'velmo.SystemConfig.resourcePlatform.resourceType' })
  for (const item of data ?? []) {
    fileIconMap.set(item.code, item)
    if (item.ext2) oldFileIconMap.set(item.ext2, item)
  }
}

/** In lower case; empty when the name has none. */
function getFileExtension(name: string, withDot = false): string {
  const [, extension] = /\.([^./]+)$/.exec(name.toLowerCase()) ?? []
  return extension ? `${withDot ? '.' : ''}${extension}` : ''
}

function getFileSvgIconBySuffix(suffix: string): string {
  return `file-icon-${kinds.get(suffix.toLowerCase()) ?? 'unknown'}`
}

/** An extension says more than a code. */
function getFileSvgIconByCode(code: string, newVersion = true, fileName = '', extension = getFileExtension(fileName, true)): string {
  if (extension) return getFileSvgIconBySuffix(extension)
  // The old system knows a shared folder as a folder.
  const item = newVersion ? fileIconMap.get(code) : oldFileIconMap.get(code === '36' ? '2' : code)
  return item?.ext4 ? `file-icon-${item.ext4}` : unknown
}

interface DescribedFile {
  fileExtension?: string
  fileName?: string
  filePath?: string
  code?: string
  newVersion?: boolean
}

/** From whatever is known of a file. */
function getFSIByAutoComputed({ fileExtension, fileName, filePath, code, newVersion }: DescribedFile): string {
  if (fileExtension) return getFileSvgIconBySuffix(fileExtension)
  if (fileName || filePath) return getFileSvgIconBySuffix(getFileExtension(fileName || filePath!, true))
  if (!code) return unknown
  const icon = getFileSvgIconByCode(code, newVersion === true)
  return icon === unknown ? getFileSvgIconByCode(code) : icon
}

/** One dictionary for the whole page; it fills once a teacher is signed in. */
export function useFileIcon() {
  return {
    fileIconMap,
    oldFileIconMap,
    loadingFileIconDict,
    getFileExtension,
    getFileSvgIconBySuffix,
    getFileSvgIconByCode,
    getFSIByAutoComputed,
  }
}
