import { settings } from '../../shell/settings'

/** The platform's types of files: their codes, what their names end in, and the covers that stand in for a picture. */
const types = [
  { code: '38', extensions: ['.gif', '.png', '.jpg', '.jpeg', '.webp'], cover: 'picture16_16.png' },
  { code: '39', extensions: ['.ogg', '.mp3'], cover: 'voice.png' },
  { code: '30', extensions: ['.webm', '.mp4', '.ogv'], cover: 'video.png' },
  { code: '8', extensions: ['.doc', '.docx'], cover: 'lessonPlan.png' },
  { code: '3', extensions: ['.ppt', '.pptx', '.qlmf'], cover: 'courseware.png' },
]
const typesByExtension = new Map(types.flatMap((type) => type.extensions.map((extension) => [extension, type])))

const iconsByCode: Record<string, string> = {
  37: 'file-icon-course',
  3: 'file-icon-kj',
  8: 'file-icon-jiaoan',
  2: 'file-icon-test',
  38: 'file-icon-pic',
  39: 'file-icon-yingpin',
  30: 'file-icon-video',
  4: 'file-icon-job',
  36: 'file-icon-folder',
}

/** Extensions come with their dot and count as they are written: one in capitals is of no known type. */
export const FileTypeRegistry = {
  /** The type's code; empty for other extensions. */
  getFileType: (extension: string): string => typesByExtension.get(extension)?.code ?? '',

  /** The code with the address of the type's cover; both empty for other extensions. */
  getIconPath(extension: string): { fileType: string; iconPath: string } {
    const type = typesByExtension.get(extension)
    if (!type) return { fileType: '', iconPath: '' }
    return { fileType: type.code, iconPath: `${settings.staticFilesUrl}/static/school_v5/0/0/cover/${type.cover}` }
  },

  getSvgIconName: (code: string): string => iconsByCode[code] ?? 'file-icon-unknown',
}
