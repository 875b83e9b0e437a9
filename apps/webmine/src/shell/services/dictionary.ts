import { httpClient } from '../http'
import type { Reply } from '../http/envelopes'

export interface DictItem {
  code: string
  name?: string
  /** For file types: the type's code in the old system. */
  ext2?: string
  /** For file types: the kind of icon. */
  ext4?: string
}

export function getDictItems(params: { enCodeName: string }): Promise<Reply<DictItem[]>> {
  return httpClient.get('/resource/common/dict/getItemsByEnCodeName', params)
}
