import { httpClient } from '../../http'
import type { OldReply } from '../../http/envelopes'

/** Codes to a phone, which the service sends once the puzzle is solved. */

export interface CodeGraph {
  srcImage: string
  cutImage: string
  content: string
  offset: string
}

export function getCodeGraph(params: { phone: string; codeType: string | number }): Promise<OldReply<CodeGraph>> {
  return httpClient.get('oldSystem/cloudClass/common/getCodeGraph', params)
}

export function sendSms(request: { offset: string; content: string; phone: string; codeType: string | number }): Promise<OldReply> {
  return httpClient.post('oldSystem/cloudClass/common/sendSms', request)
}
