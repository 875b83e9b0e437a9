export { drawQrCode } from './drawQrCode'
export { QrLoginSocket, type ScanMessage } from './QrLoginSocket'
export { ScanCodeType } from './ScanCodeType'
export { LoadState, ScanState, type SignInCode, useQrLogin } from './useQrLogin'
