/** What the authentication service says of a scanned code, to the page that shows it and to the phone. */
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
