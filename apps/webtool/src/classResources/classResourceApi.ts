import { defHttp } from '../shell/http/defHttp'
import type { Page } from '../ui/usePages'

/** The library of presentations and videos for lessons. It has told the teacher of a failure by the time a call rejects. */

/** Phases, subjects, textbooks and grades, four levels deep. */
export type DictNode = {
  id: number
  code: string
  /** The name to show. */
  cnCodeName: string
  /** On phases and subjects: what a search for coursewares calls them. */
  ext2?: string
  children?: DictNode[]
}

export interface Chapter {
  id: number
  label: string
  stage: number
  subjectId: number
  children?: Chapter[]
}

type ChapterRow = Omit<Chapter, 'label' | 'children'> & { name: string; childs?: ChapterRow[] }

const readChapter = ({ name, childs, ...chapter }: ChapterRow): Chapter => ({ ...chapter, label: name, children: childs?.map(readChapter) })

export interface CoursewareRow {
  itemId: number | string
  title: string
  coverPath?: string
  size?: number
  suffix?: string
  provinceId?: number
  provinceName?: string
  updatedAt?: string
  year?: number
  formatSize?: string
  cityId?: number
  cityName?: string
  intro?: string
  version?: number
  viewCount?: number
  downCount?: number
  dateline?: number
  flagName?: string
  previewSize?: number
}

export interface CoursewarePage {
  srcId: number
  filePath: string
  /** The page's place in the courseware. */
  sortNum: number
  title: string
}

/** A courseware as the teacher's own services are told of it. */
export interface CoursewareOrigin { uploadChannel: 3; srcId: unknown; chapterId: unknown; volumeId: unknown }

type Query = Record<string, string | number | undefined>

const library = '/cloudClass/class/resource'

export const classResourceApi = {
  getDictDataConfigTree: () => defHttp.get<DictNode[] | null>({ url: `${library}/getDictDataConfigTree` }),
  /** The chapters of a grade. */
  getChapters: async (id: number): Promise<Chapter[]> =>
    (await defHttp.get<ChapterRow[] | null>({ url: `${library}/getChapterList`, params: { id } }) ?? []).map(readChapter),
  getResource: (pageIndex: number, pageSize: number, params: Query) =>
    defHttp.get<Page<CoursewareRow>>({ url: `${library}/page/${pageIndex}/${pageSize}`, params }),
  preview: (id: number) => defHttp.get<CoursewarePage[] | null>({ url: `${library}/getResourcePreviews`, params: { id } }),
  /** Puts a courseware among the teacher's own. */
  addResource: (data: CoursewareOrigin) => defHttp.post({ url: `${library}/addResource`, data: { ...data } }),
  /** The address from which the host loads the file. */
  downloadResource: (data: CoursewareOrigin) => defHttp.post<string>({ url: `${library}/downloadResource`, data: { ...data } }),
}
