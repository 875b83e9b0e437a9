import { defHttp } from '../shell/http/defHttp'

/** The resource service as the lesson plans use it. It has told the teacher of a failure by the time a call rejects. */

export enum ResourceType { Courseware = 3, LessonPlan = 8, PlanTemplate = 15 }

export interface PlanRecord {
  resourceName: string
  fileSize: 0
  uploadChannel: 3
  isFolder: 0
  parsingContent: string
  resourceType: ResourceType.LessonPlan
  filePath: string
  fileSuffix: '.pdf'
  id?: string
  parentId?: string
}

export interface SavedPlan { id: number | string; userId: number | string; operateTime: string; filePath?: string; sourceName: string }

export interface PlanTemplate {
  id: number | string
  resourceName: string
  englishResourceName?: string
  parsingContent: string
  englishParsingContent?: string
  coverPath?: string
  englishCoverPath?: string
}

export interface CoursewareRow { id: number; parentId: number; resourceName: string; isFolder: 0 | 1 }
export interface CoursewareAssociation { associationId: number; resourceId: number; resourceName: string; updateTime: string }
export interface PreviewDto { id: number; filePath: string }

/** Creates a plan, or changes the one whose id the record names. */
export function addOrEditTeachingPlan(data: PlanRecord): Promise<SavedPlan> {
  return defHttp.post({ url: '/cloudClass/resource/addOrEditTeachingPlan', data: { ...data } })
}

/** Sends a plan to the drive of the teacher with this number. */
export function addWhiteBoardShareResources(telephone: string, id: string): Promise<unknown> {
  return defHttp.post({ url: '/cloudClass/resource/addWhiteBoardShareResources', params: { telephone, id } })
}

export interface LinkOptions {
  /** 1 one day, 2 seven days, 3 thirty days. */
  timeScope: number
  isEncrypted: boolean
}

export async function shareResource(id: string, { timeScope, isEncrypted }: LinkOptions): Promise<string> {
  const params = { id, resType: 1, algorithmType: isEncrypted ? 2 : 1, timeScope }
  return (await defHttp.get<{ shareLink: string }>({ url: '/cloudClass/resource/shareResource', params })).shareLink
}

async function pageResources<Row>(params: Record<string, unknown>): Promise<Row[]> {
  return (await defHttp.get<{ list?: Row[] } | null>({ url: '/cloudClass/resource/page', params }))?.list ?? []
}

export const fetchTemplates = () =>
  pageResources<PlanTemplate>({ pageSize: 10, pageIndex: 1, resourceType: ResourceType.PlanTemplate, auditStatus: 1 })

/** All courseware and folders of the teacher. */
export const fetchCourseware = () =>
  pageResources<CoursewareRow>({ auditStatus: 0, resourceType: ResourceType.Courseware, pageSize: 0, pageIndex: 0 })

export function getResourceAssociations(planId: string): Promise<CoursewareAssociation[]> {
  const data = { resourceIds: [planId], resourceType: ResourceType.LessonPlan }
  return defHttp.post({ url: '/cloudClass/resource/association/getResourceAssociationByResourceId', data })
}

/** The ids are the whole set from then on. */
export function addResourceAssociation(planId: string, coursewareIds: number[]): Promise<unknown> {
  const data = { resourceIds: coursewareIds, resourceType: ResourceType.Courseware, resourceId: planId }
  return defHttp.post({ url: '/cloudClass/resource/association/addResourceAssociation', data })
}

export function deleteResourceAssociation(planId: string, associationId: number): Promise<unknown> {
  const data = { associationId, resourceType: ResourceType.Courseware, resourceId: planId }
  return defHttp.post({ url: '/cloudClass/resource/association/del', data })
}

/** One picture for each page of a courseware. */
export async function fetchPages(coursewareId: number): Promise<PreviewDto[]> {
  return (await selectById(coursewareId))?.previewDtoList ?? []
}

/** The folder in which a plan lies; empty at the top of the drive. */
export async function findFolder(planId: string): Promise<string> {
  return String((await selectById(planId))?.parentId || '')
}

/** The service wants the two slashes. */
function selectById(id: number | string): Promise<{ parentId?: number | string; previewDtoList?: PreviewDto[] } | null> {
  return defHttp.get({ url: `/cloudClass/resource/selectById//${encodeURIComponent(id)}` })
}
