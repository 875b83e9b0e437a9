import { defHttp } from '../shell/http/defHttp'
import { ContentType, type ReplyEnvelope } from '../shell/http/types'
import type { Page } from '../ui/usePages'

export interface SchoolPhase {
  id: number
  cnCodeName: string
  parentId: number
}

export interface Chapter {
  id: number
  chapterName: string
  versionId: number
  children?: Chapter[]
}

export interface NetpadBoard {
  id: number
  /** The number of its drawing with the boards' own service. */
  srcId: number
  resourceName: string
  /** 0 for a board of the teacher's own. */
  isShare: number
  /** Address of its thumbnail. */
  path: string
}

export type BoardQuery = { authority: 'user' } | { authority: 'platform'; versionId: string }

const resource = '/cloudClass/drawing/resource'
const form = { 'Content-Type': ContentType.FORM_DATA }

export const netpadApi = {
  /** The code that lets the teacher into the boards' editor. */
  getOauth: () => defHttp.get<{ code?: string } | null>({ url: `${resource}/getOauth`, params: { authority: 'user' } }),
  getDictPhaseList: () => defHttp.get<SchoolPhase[] | null>({ url: '/cloudClass/class/resource/getDictPhaseList' }),
  getChaters: (phaseId: number) => defHttp.get<Chapter[] | null>({ url: `${resource}/getChaters`, params: { phaseId } }),
  getResources: (index: number, size: number, query: BoardQuery) =>
    defHttp.get<Page<NetpadBoard> | null>({ url: `${resource}/getResourcess/${index}/${size}`, params: { ...query } }),
  saveOrUpdate: (board: Omit<NetpadBoard, 'id'> & { id?: number }) => defHttp.post({ url: `${resource}/saveOrUpdate`, data: { ...board } }),
  delUserResource: (id: number) => defHttp.delete({ url: `${resource}/delUserResource`, data: { id }, headers: form }),
  /** Nothing for the board of another teacher, whose link a whiteboard may hold: the service refuses it then. */
  async getDetailById(id: number): Promise<NetpadBoard | undefined> {
    const reply = await defHttp.get<ReplyEnvelope<NetpadBoard | null>>({ url: `${resource}/selectById/${id}`, headers: form }, { isTransformResponse: false })
    return reply.success ? reply.data ?? undefined : undefined
  },
  async findOwn(isIt: (board: NetpadBoard) => boolean): Promise<NetpadBoard | undefined> {
    const size = 50
    for (let index = 1; ; index++) {
      const page = await netpadApi.getResources(index, size, { authority: 'user' })
      const found = page?.list.find(isIt)
      if (found || !page || index * size >= page.total) return found
    }
  },
  /** Counts an opening of the editor. */
  recordCallNumber: () => defHttp.post({ url: `${resource}/addNote`, headers: form }),
}
