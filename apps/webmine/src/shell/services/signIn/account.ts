import { httpClient } from '../../http'
import type { OldReply } from '../../http/envelopes'
import { type FormFields, toFormData } from '../../http/toFormData'

/** Making an account and setting its password, by phone or by e-mail. */

export function register(form: FormFields): Promise<OldReply> {
  return httpClient.post('oldSystem/cloudClass/web/whiteWare/register', toFormData(form))
}

export function changePassword(form: FormFields): Promise<OldReply> {
  return httpClient.post('oldSystem/cloudClass/resource/login/changePassword', toFormData(form))
}

export function verifyEmail(params: { email: string }): Promise<OldReply> {
  return httpClient.get('oldSystem/cloudClass/resource/login/verifyEmail', params)
}

export function emailCode(form: FormFields): Promise<OldReply> {
  return httpClient.post('oldSystem/cloudClass/web/whiteWare/emailCode', toFormData(form))
}
