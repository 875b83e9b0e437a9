import { readAddressQuery } from '../shell/readAddressQuery'

/** What the scanned code says of the page that waits for this phone. */
export interface ScanContext {
  /** The code's own name at the service. */
  uuid: string
  /** Tells the service which WeChat account has scanned. */
  code: string
  clientType: string
}

export function readScanContext(): ScanContext {
  return {
    uuid: readAddressQuery('uuid') ?? '',
    code: readAddressQuery('code') ?? '',
    clientType: readAddressQuery('clientType') ?? '',
  }
}
