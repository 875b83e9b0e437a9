import { defHttp } from '../shell/http/defHttp'
import { ContentType } from '../shell/http/types'

/** 1: the library by poet, 2: by textbook, 3: the teacher's own poems. */
export enum AncientType { Poet = 1, Textbook = 2, Own = 3 }

/** Verse, or another literary form. */
export type PoemKind = 'shi' | 'other'

export interface PoemRecord {
  title: string
  author: string
  /** The dynasty. */
  dictId: number | undefined
  authorIntroduce: string
  introduce: string
  /** Lines, parted by CR LF. */
  content: string
  translation: string
  wiki: string
  layout: string
  kind: PoemKind
  foreword: string
  annotation: string
}

/** A poem as the service keeps it. The host gets it whole. */
export interface Poem extends PoemRecord {
  id: number
  resourceId: number
  /** The dynasty's name. */
  dynasty: string
}

export interface Poet { id: number; authorName: string; dynasty: string }
export interface DictEntry { id: number; cnCodeName: string }
export interface Phase extends DictEntry { itemList: DictEntry[] }

/** A grade with its poems, or a dynasty with its poets. */
export interface Group<Item> { id: number; title: string; relateDtoList: Item[] }

export interface Suggestions {
  dynastyList?: { resourceName: string; dynasty: string }[]
  resourceList?: Poem[]
}

export interface SearchResults { dtoList?: Poem[]; poemDtoList?: Poet[] }

const base = '/cloudClass/resource/relate'

function get<Answer>(name: string, params?: Record<string, unknown>): Promise<Answer> {
  return defHttp.get({ url: `${base}/${name}`, params })
}

/** The poetry service. It has told the teacher of a failure by the time a call rejects. */
export const ancientPoetryApi = {
  getDictDataConfigList: () => get<Phase[] | null>('getDictDataConfigList'),
  /** The dynasties that have poets in the library. */
  getResourceRelateDynastyDictList: () => get<DictEntry[] | null>('getResourceRelateDynastyDictList'),
  /** All dynasties, for a poem of one's own. */
  getCourseResourceList: () => get<DictEntry[] | null>('getDynastyDictDataConfigList'),

  getTextbookGroups: (phaseId: number | undefined) =>
    get<Group<Poem>[] | null>('getResourceRelates', { ancientType: AncientType.Textbook, phaseId }),
  getPoetGroups: () => get<Group<Poet>[] | null>('getResourceRelates', { ancientType: AncientType.Poet }),
  getOwnPoems: () => get<Poem[] | null>('getResourceRelates', { ancientType: AncientType.Own }),

  getRelateListBySearch: (search: string) => get<Suggestions | null>('getRelateListBySearch', { search }),
  getResourceRelatesBySearch: (search: string) => get<SearchResults | null>('getResourceRelatesBySearch', { search }),
  getAuthorResourceList: (authorName: string) => get<Poem[] | null>('getAuthorResourceList', { authorName }),

  saveResource: (poem: PoemRecord) => defHttp.post<Poem>({ url: `${base}/saveResource`, data: { ...poem } }),
  updateResource: ({ resourceId }: Poem, resourceName: string) =>
    defHttp.post<Poem | null>({ url: `${base}/updateResource`, data: { id: resourceId, resourceName } }),
  /** Answers the id of the deleted poem. */
  delResource: (id: number) =>
    defHttp.delete<number | null>({ url: `${base}/delResource`, data: { id }, headers: { 'Content-Type': ContentType.FORM_DATA } }),
}
