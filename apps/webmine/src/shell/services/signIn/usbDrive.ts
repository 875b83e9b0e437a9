import { httpClient } from '../../http'
import type { OldReply } from '../../http/envelopes'
import { type FormFields, toFormData } from '../../http/toFormData'

/** The reply's data is the drive's new key. */
export function bindingUDisk(form: FormFields): Promise<OldReply<string>> {
  return httpClient.post('oldSystem/cloudClass/web/whiteWare/bindingUDisk', toFormData(form))
}
