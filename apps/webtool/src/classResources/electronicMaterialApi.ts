import { defHttp } from '../shell/http/defHttp'
import type { Page } from '../ui/usePages'

/** Textbooks as pictures of their pages. */

/** Stages, subjects, grades and editions, four levels deep. */
export interface MaterialDictNode {
  id: number
  /** The name to show. */
  cnCodeName: string
  children?: MaterialDictNode[]
}

export interface Textbook {
  id: number
  coverPath: string
  resourceName: string
}

export interface TextbookPage {
  filePath: string
  /** The textbook's; every page carries it. */
  title: string
}

/** An empty text leaves a field open. Page size 0 asks for all. */
export interface TextbookQuery {
  pageSize: number
  pageIndex: number
  editionId: number | ''
  gradeId: number | ''
  subjectId: number | ''
  phaseId: string
}

const materials = '/cloudClass/electronic/learning/material'

export const getMaterialDicts = () => defHttp.get<MaterialDictNode[] | null>({ url: `${materials}/getDicts` })

export const getMaterialPage = (query: TextbookQuery) => defHttp.get<Page<Textbook> | null>({ url: `${materials}/page`, params: { ...query } })

export const getMaterialPreviews = (id: string) =>
  defHttp.get<TextbookPage[] | null>({ url: `${materials}/getResourcePreviewByResourceId`, params: { id } })
