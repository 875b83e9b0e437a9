import { httpClient } from '../shell/http'
import type { OldReply } from '../shell/http/envelopes'

interface SpaceSize {
  userMaxSpaceSize: number
  beUsedSpaceSize: number
}

/** The teacher's quota and what is used of it, in bytes. */
export function getSpaceSize(): Promise<OldReply<SpaceSize>> {
  return httpClient.get('/cloudClass/teachingTool/workbench/getSpaceSize')
}
