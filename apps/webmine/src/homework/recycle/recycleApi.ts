/*
 * Calls the workbench endpoints behind the recycle bin: one reads a page of deleted resources, the
 * others restore or finally delete resources by their ids.
 */
import { httpClient } from '../../shell/http'
import type { OldReply } from '../../shell/http/envelopes'

/** A deleted file or folder, which the bin keeps for a while. */
export interface RecycledResource {
  id: number | string
  /** 1 for a folder. */
  isFolder: number
  resourceType: number
  resourceName: string
  remainingDays: number
  /** Soon. */
  willBeDeleted: boolean
}

interface RecyclePage {
  /**
   * May be absent; `useRecycleBin` takes that for a page without rows.
   */
  list?: RecycledResource[]
  pages: number
  total: number
}

const base = '/oldSystem/cloudClass/teachingTool/workbench'

/**
 * In the path the page size comes before the page number: 20 and 3 ask for `recycleList/20/3`.
 */
export function recycleList(pageSize: number, pageNum: number, signal: AbortSignal): Promise<OldReply<RecyclePage>> {
  return httpClient.get(`${base}/recycleList/${pageSize}/${pageNum}`, undefined, { signal })
}

export function restore(ids: RecycledResource['id'][]): Promise<OldReply> {
  return httpClient.put(`${base}/restore`, ids)
}

export function permanentDelFiles(ids: RecycledResource['id'][]): Promise<OldReply> {
  return httpClient.delete(`${base}/permanentDelFiles`, ids)
}
