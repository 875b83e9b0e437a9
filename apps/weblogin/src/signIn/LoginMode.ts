/**
 * The closed set of four ways to sign in.
 */
export type LoginMode = 'qrcode' | 'password' | 'code' | 'udisk'
