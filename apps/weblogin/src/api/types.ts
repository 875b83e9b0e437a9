import type { ScanCodeType } from '@teaching/qr-sign-in'

/** A text that the service hands over enciphered, with its initialisation vector. */
export interface EncryptedPayload {
  content: string
  offset: string
}

export interface TokenReply {
  access_token: string
  refresh_token: string
}

export interface ScanReply {
  scanCodeType: ScanCodeType
  message?: string
}

export enum ClientType {
  OLVIO = 'OLVIO',
  ZUMBRA = 'ZUMBRA',
  TEACHING_ASSISTANT = 'TEACHING_ASSISTANT',
  WEB = 'WEB',
}

/** What a host says of its client in a sign-in request. */
export interface ClientDescription {
  clientType: string
  version: string
  systemType: string
}

export interface Credentials {
  username: string
  /** A digest; enciphered for transport where the operation says so. */
  password: string
}
