import { defHttp } from '../http/defHttp'

export interface FolderParams {
  schoolId: number
  clazzId: number
  directory: string
  /** For how long the voucher is good: 2 is the shortest, 3 the longest. */
  timeLevel: number
}

/** A voucher for a folder of the platform, still under its cipher. */
export function getCommonOssOptions(params: FolderParams): Promise<{ ossOptions: string; secretIv: string }> {
  return defHttp.get({ url: '/cloudClass/common/getOSSOptions', params: { ...params } })
}
