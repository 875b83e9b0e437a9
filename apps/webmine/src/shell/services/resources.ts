import type { AxiosRequestConfig } from 'axios'
import { httpClient } from '../http'
import type { OldReply, Reply } from '../http/envelopes'
import type { QuoteType } from './resourceTypes'

/** The teacher's own drive. */

export interface StoredResource {
  id: number
  resourceName: string
  parentId?: number
  folder?: boolean
  [field: string]: unknown
}

export interface UploadedResource {
  /** The type's code. */
  resourceType: string
  resourceName: string
  filePath: string
  fileSize: number
  fileSuffix: string
  parentId: number | string
}

/** The drive's lists bring their own filter and paging. */
export function getUserResourceList<Page>(filter: object, config?: AxiosRequestConfig): Promise<Reply<Page>> {
  return httpClient.post('/resource/resource/getUserResourceList', filter, config)
}

/** Creates a resource and answers its id; with an id it renames one. */
export function addOrEditResource(resource: object): Promise<Reply<number>> {
  return httpClient.post('/resource/resource/addOrEditResource', resource)
}

export function selectById(id: number | string): Promise<OldReply<StoredResource>> {
  return httpClient.get(`/cloudClass/resource/selectById/${encodeURIComponent(id)}`)
}

/** All folders as a tree. */
export function moveFolderResourceList<Folder>(): Promise<OldReply<Folder[]>> {
  return httpClient.get('/cloudClass/resource/moveFolderResourceList')
}

/** Makes a copy of a resource. */
export function addWhiteBoardPlatformResourcesTranscript(resource: { id: number | string }): Promise<OldReply> {
  return httpClient.post('/cloudClass/resource/addWhiteBoardPlatformResourcesTranscript', resource)
}

export function zumbraMoveResource(move: object): Promise<OldReply> {
  return httpClient.post('/cloudClass/resource/zumbraMoveResource', move)
}

/** Puts a file that lies in the storage into the drive. */
export function addUploadingResource(resource: UploadedResource): Promise<Reply<Record<string, unknown>>> {
  return httpClient.post('/resource/resource/addUploadingResource', resource)
}

export function delQuoteResource(resources: { quoteType: QuoteType | number | string; resourceId: number | string }[]): Promise<OldReply> {
  return httpClient.post('/cloudClass/textbook/delQuoteResource', resources)
}

/** Everything below the given folders. */
export function getChildrenResourceList(ids: (number | string)[]): Promise<OldReply<StoredResource[]>> {
  return httpClient.post('/cloudClass/resource/getChildrenResourceList', ids)
}
