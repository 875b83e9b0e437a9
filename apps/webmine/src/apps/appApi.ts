import { currentEnv } from '../shell/host/callHost'
import { WebviewEnv } from '../shell/host/webviewStore'
import { httpClient } from '../shell/http'
import type { Reply } from '../shell/http/envelopes'
import { useUserInfoStore } from '../shell/session/userInfoStore'

export enum ApplyType {
  Web = 1,
  /** A website; teachers add their own. */
  Website = 2,
  /** A program that the host downloads, installs and starts. */
  Native = 3,
}

export enum AppCategory {
  ManagementDecision = '1',
  SmartTeaching = '2',
  CommonWebsite = '3',
  SystemApplication = '4',
}

export interface AppRecord {
  id: string
  applyName: string
  applyType: ApplyType
  /** Addresses of the pictures. */
  iconPath: string
  coverPath: string
  remark: string
  /** Where a web app stands. */
  skipPath: string
  /** Where the host finds a program's installer. */
  downloadPath: string
  /** 1 for the system's own apps, which stay. */
  userType: number
}

export interface CataloguePage {
  records: AppRecord[]
  total: number
  pages: number
}

export interface CatalogueQuery {
  pageNum: number
  pageSize: number
  theirType?: AppCategory
  search?: string
}

/** The catalogue differs from host to host. A plain browser sees that of Windows. */
function systemType(): number {
  const types = { [WebviewEnv.Android]: 1, [WebviewEnv.Windows]: 2, [WebviewEnv.QT]: 3 }
  return types[currentEnv() ?? WebviewEnv.Windows]
}

export function getApplyListBySearch(search: string): Promise<Reply<AppRecord[]>> {
  return httpClient.get('/resource/apply/getApplyListBySearch', { search, systemType: systemType() })
}

export function getApplyList(query: CatalogueQuery): Promise<Reply<CataloguePage>> {
  return httpClient.get('/resource/apply/getApplyList', { systemType: systemType(), ...query })
}

/** The main apps of the teacher, in their order. */
export function getUserApplyList(): Promise<Reply<AppRecord[]>> {
  return httpClient.get('/resource/apply/getUserApplyList', { systemType: systemType() })
}

export function addOrEditUserApply(applyIds: string[]): Promise<Reply> {
  return httpClient.post('/resource/apply/addOrEditUserApply', { systemType: systemType(), applyIds })
}

export function delApply(id: string): Promise<Reply> {
  return httpClient.post('/resource/apply/delApply', { id }, { headers: { 'Content-Type': 'multipart/form-data' } })
}

export function saveApply(applyName: string, skipPath: string): Promise<Reply> {
  return httpClient.post('/resource/apply/saveApply', { applyType: String(ApplyType.Website), applyName, skipPath })
}

/** Whether the teacher works with the partner's homework app. */
export function verifyJobRole(): Promise<Reply<unknown>> {
  return httpClient.get('/resource/smart/homework/verifyJobRole', { campusId: String(useUserInfoStore().schoolId) })
}
