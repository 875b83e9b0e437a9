import { logFailure } from '@teaching/failure-log'
import { getHostTokens, webviewBridge } from './bridge'
import { isInHost } from './bridge/hosts'
import { provideMethods } from './bridge/provideMethods'
import { createLanguageProvider } from './locale/languageProvider'
import { useAccessStore } from './stores/access'
import { type UserRecord, useUserStore } from './stores/user'

/** Publishes what the host may call, and copies its session into the stores. Runs beside the first screen. */
export async function syncHostSession(): Promise<void> {
  if (!isInHost()) return
  // A host that is slow to name its session may change the language meanwhile.
  provideMethods(createLanguageProvider())
  const access = useAccessStore()
  const tokenBefore = access.accessToken
  // The teacher may have signed in while the host took its time: that session is the newer one.
  const isOutrun = () => access.accessToken !== tokenBefore

  const { oldToken, newToken } = await getHostTokens()
  const isNewer = !isOutrun()
  if (isNewer && newToken) access.setAccessToken(newToken)
  if (isNewer && oldToken) access.setOldAccessToken(oldToken)
  const tokenTaken = access.accessToken
  try {
    const record = webviewBridge.getUserInfo && JSON.parse(await webviewBridge.getUserInfo() ?? 'null') as UserRecord | null
    if (record && isNewer && access.accessToken === tokenTaken) useUserStore().setUserInfo(withSchool(record))
  } catch (error) {
    logFailure('获取用户信息失败', error)
  }
}

/** A record without a school of its own belongs to the first of its list. */
export function withSchool(record: UserRecord): UserRecord {
  return 'schoolId' in record ? record : { ...record, schoolId: record.schoolDtoList?.[0]?.schoolId ?? '' }
}
