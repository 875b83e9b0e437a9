import type { UsbCredential } from '@teaching/ciphers/driveCredential'
import { httpClient } from '../../http'
import type { OldReply, Reply } from '../../http/envelopes'
import { type FormFields, toFormData } from '../../http/toFormData'
import type { NewTokens } from './qrCode'

/** The reply's data is the drive's new key. */
export function bindingUDisk(form: FormFields): Promise<OldReply<string>> {
  return httpClient.post('oldSystem/cloudClass/web/whiteWare/bindingUDisk', toFormData(form))
}

export function usbLogin(credential: UsbCredential): Promise<Reply<NewTokens>> {
  return httpClient.post('/dmpauth/login/usbLogin', credential)
}
