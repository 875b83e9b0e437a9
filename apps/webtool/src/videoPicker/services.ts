/*
 * Asks the cloud class service for the two kinds of video list, by thematic entry or by chapter,
 * and for a video's address. Lists may come back null, so callers supply the empty case.
 */
import { defHttp } from '../shell/http/defHttp'

export interface Video {
  id: number
  resourceName: string
  coverPath?: string
  filePath: string
  /** In seconds. */
  duration?: number
}

/**
 * One root with a single level of entries below it; itemList may be absent.
 */
export interface ThematicDict { id: number; cnCodeName: string; itemList?: { id: number; cnCodeName: string }[] }

const library = '/cloudClass/class/resource'

export const getThematicEducationDict = () => defHttp.get<ThematicDict | null>({ url: `${library}/getThematicEducationDict` })

/** The videos of a thematic entry. */
export const getResourceVideoDtoList = (dictId: string) => defHttp.get<Video[] | null>({ url: `${library}/getResourceVideoDtoList`, params: { dictId } })

/**
 * Stage and subject narrow the chapter's list and may be left out.
 */
export const getCourseResourceList = (chapterId: number, stage?: number, subjectId?: number) =>
  defHttp.get<Video[] | null>({ url: `${library}/getCourseResourceList`, params: { chapterId, stage, subjectId } })

/** The video's address for the whiteboard. */
export const getWhiteBoardResourceInfoPath = (id: number) => defHttp.get<string>({ url: `${library}/whiteBoardResourceInfoPath`, params: { id } })
