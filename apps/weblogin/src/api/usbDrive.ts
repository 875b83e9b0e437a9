import type { UsbCredential } from '@teaching/ciphers/driveCredential'
import { signInRequest } from '../shell/http/signInRequest'
import type { Credentials, TokenReply } from './types'

/** The password goes as its digest, enciphered for transport. */
export function usbBind(body: Credentials & { usbSerial: string; code: string }): Promise<UsbCredential> {
  return signInRequest.post('dmpauth/login/usbBind', body) as Promise<UsbCredential>
}

export function usbLogin(body: UsbCredential): Promise<TokenReply> {
  return signInRequest.post('dmpauth/login/usbLogin', body) as Promise<TokenReply>
}

/** Swaps an older drive's key for a credential. */
export function usbUpdateOldBind(body: { content: string; usbSerial: string }): Promise<UsbCredential> {
  return signInRequest.post('dmpauth/login/usbUpdateOldBind', body) as Promise<UsbCredential>
}

export function usbUnBind(usbSerial: string): Promise<unknown> {
  return signInRequest.delete('dmpauth/login/usbUnBind', { params: { usbSerial } })
}
