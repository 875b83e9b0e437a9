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

export enum ScanCodeType {
  SUCCESS = '1',
  FAIL = '2',
  NO_QR_CODE = '2001',
  /** The code has been scanned. */
  QR_CODE = '2002',
  CANCEL = '2003',
  TIME_OUT = '2004',
  NO_EXIST_USER = '2005',
  NO_BIND_USER = '2006',
  UNAUTHORIZED = '2007',
  AUTHORIZED = '2008',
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
