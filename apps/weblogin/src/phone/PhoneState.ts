/** What a phone page shows. */
export enum PhoneState {
  /** The WeChat account that has scanned confirms. */
  AUTHORITY = 'authority',
  /** That account is nobody's yet. */
  UNAUTHORITY = 'unauthority',
  /** By account and password. */
  EMAIL = 'email',
  /** By account and verification code. */
  CODE = 'code',
  LOGIN_SUCCESS = 'login_success',
}
