import { DriveKind } from '../resources/files/hostFiles'
import { decryptAes } from '../shell/http/ciphers'
import { AuthDisplayType, getAuthorizationCode, getGoogleAuthorizationCode } from '../shell/services/netDrives'
import { readRedirectUrl, requireWebAddress } from '../shell/services/readRedirectUrl'

/** OneDrive has another number here than everywhere else. */
const codes: Record<string, number> = { [DriveKind.Google]: 3, [DriveKind.OneDrive]: 5 }

/** Where the teacher lets the platform into a drive of that kind. */
export async function readAuthorizationAddress(bizType: string): Promise<string> {
  if (bizType !== DriveKind.Baidu) {
    const code = codes[bizType]
    return readRedirectUrl(code ? (await getGoogleAuthorizationCode({ bizType: code })).data : undefined)
  }
  const display = 'webview_android' in window ? AuthDisplayType.MOBILE : AuthDisplayType.POPUP
  const { data } = await getAuthorizationCode({ bizType: 2, display })
  return requireWebAddress(data?.ossOptions && data.secretIv && decryptAes(data.ossOptions, data.secretIv))
}
