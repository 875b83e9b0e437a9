/** Everything that lists tell from a file's name. */

/** In lower case and without the dot; a query behind the name doesn't count. */
export function getExtensionFromPath(path = ''): string {
  return /\.([^./?]+)(?=\?|$)/.exec(path)?.[1]?.toLowerCase() ?? ''
}

export type FileGroup = 'ppt' | 'word' | 'excel' | 'video' | 'audio' | 'archive' | 'image' | 'pdf' | 'txt' | 'other'

const extensions: Record<Exclude<FileGroup, 'other'>, string> = {
  ppt: 'ppt pptx',
  word: 'doc docx',
  excel: 'xls xlsx',
  video: 'mp4 avi mov wmv flv mpeg mpg m4v webm mkv',
  audio: 'mp3 wav ogg m4a aac flac wma m4b m4p',
  archive: 'zip rar 7z tar gz bz2 iso dmg pkg deb rpm exe msi app',
  image: 'jpg png jpeg gif bmp tiff ico webp heic heif',
  pdf: 'pdf',
  txt: 'txt',
}

const groups = new Map(Object.entries(extensions).flatMap(([group, list]) => list.split(' ').map((extension) => [extension, group as FileGroup])))

export function fileGroupOf(path?: string | null): FileGroup {
  return groups.get(suffixOf(path).slice(1).toLowerCase()) ?? 'other'
}

/** With its dot and as it is written; empty without a dot. */
export function suffixOf(path?: string | null): string {
  return /\.[^./]*$/.exec(path ?? '')?.[0] ?? ''
}

/** A name that is nothing but an extension, or has none, stays whole. */
export function splitFileName(fileName: string): { name: string; suffix: string } {
  const dot = fileName.lastIndexOf('.')
  return dot > 0 ? { name: fileName.slice(0, dot), suffix: fileName.slice(dot) } : { name: fileName, suffix: '' }
}
