import { LocaleManager } from '../locale/LocaleManager'
import { LocaleCode } from '../locale/localeSettings'
import { type UserRecord, useUserInfoStore } from '../session/userInfoStore'

/** This host names a locale by its language alone, Chinese by its full code, always in lower case. */
const localesByCode = new Map(Object.values(LocaleCode).map((code) => {
  const name = code.toLowerCase()
  return [name.startsWith('zh') ? name : name.split('-')[0]!, code]
}))

export const WindowsWebviewHandler = {
  update_language(code: string): void {
    if (code) LocaleManager.getInstance().changeLocale(localesByCode.get(code) ?? code)
  },

  /** Somebody has signed in or out in another window; empty texts count too. */
  update_userInfo(userInfo: string, oldSystemToken: string, token: string): void {
    const session = useUserInfoStore()
    session.setUserInfo(JSON.parse(userInfo) as UserRecord)
    session.updateOldSystemToken(oldSystemToken)
    session.updateToken(token)
  },
}
