import { QuoteType } from '../shell/services/resourceTypes'

/** A file or folder of the teacher's drive as the services list it. They send further fields, and all are kept. */
export interface ResourceRecord {
  id: string
  /** The folder that holds it. */
  parentId: string
  /** Without the extension. */
  resourceName: string
  /** The address of the stored file, extension and all. */
  filePath?: string | null
  /** Bytes. */
  fileSize: number | string
  fileSuffix?: string
  /** "1" for a folder. */
  folder: string | number
  isFolder?: number
  resourceType: number
  quoteType: number | string
  /** "YYYY-MM-DD HH:mm:ss", local time. */
  updateTime?: string
  iconPath?: string
  /** Only of a file that is on its way into the drive, or has just come. */
  uploadProgressInfo?: UploadProgressInfo
  [field: string]: unknown
}

export interface UploadProgressInfo {
  status: 'pending' | 'uploading' | 'failed' | 'success'
  /** From 0 to 1. */
  progress: number
  /** Until then (epoch ms) the row tells that the file has come. */
  successTipEndTime?: number
}

/** Such a row has no resource behind it yet. */
export function isOnItsWay({ uploadProgressInfo: upload }: ResourceRecord): boolean {
  return upload !== undefined && upload.status !== 'success'
}

export function isFolder({ isFolder: flag, folder }: Pick<ResourceRecord, 'isFolder' | 'folder'>): boolean {
  return Number(flag ?? folder) === 1
}

/** Lesson plans that came as documents are files like any other. */
const wordSuffixes = ['docx', 'doc', '.docx', '.doc']

/** A plan of the lesson editor, whatever it is stored as. */
export function isLessonPlan({ quoteType, fileSuffix }: Pick<ResourceRecord, 'quoteType' | 'fileSuffix'>): boolean {
  return Number(quoteType) === QuoteType.TEACH_PLAN && !wordSuffixes.includes(fileSuffix ?? '')
}

/** What a list shows. */
export interface ResourceFilter {
  searchValue: string
  /** The open folder; empty at the top. */
  parentId: string
  resourceType: string
  courseId: string
  gradeId: string
  sortBy: string
  sortType: string
  fileSuffixs: string[]
  /** "1" adds files of no known type. */
  suffixType: string
}

export interface BreadcrumbEntry {
  resourceId: string
  resourceName: string
}
