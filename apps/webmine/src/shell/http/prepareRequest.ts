import type { InternalAxiosRequestConfig } from 'axios'
import { useAppLocaleStore } from '../locale/appLocaleStore'
import { requireSetting } from '../settings'
import { useClientSession } from './clientSession'

export enum RequestHeader {
  TENANT_ID = 'TENANT-ID',
  ENC_FLAG = 'Enc-Flag',
  AUTHORIZATION = 'Authorization',
  /** A caller may set it to address another school. */
  CAMPUSID = 'campusId',
  TOKEN = 'token',
}

/** Old-system paths as callers write them, and where the back end serves them. */
export enum UrlPrefix {
  CLOUD_CLASS_PREFIX = 'cloudClass',
  OLD_SYSTEM_PREFIX = '/oldSystem/cloudClass',
}

/** Set by callers whose request goes out without the session; it never leaves the page. */
export const SKIP_TOKEN = 'skipToken'

export async function prepareRequest(request: InternalAxiosRequestConfig): Promise<InternalAxiosRequestConfig> {
  const { headers } = request
  const skipsToken = Boolean(headers.get(SKIP_TOKEN))
  headers.delete(SKIP_TOKEN)
  if (!skipsToken) {
    await useClientSession().ready()
    addSession(request)
  }
  headers.set('Accept-Language', useAppLocaleStore().getLocale)
  if (headers.get(RequestHeader.ENC_FLAG)) {
    const { encryptCfb } = await import('@teaching/ciphers')
    request.data = { encryption: encryptCfb(JSON.stringify(request.data), requireSetting('bodyKey')) }
  }
  request.url = rewritePath(request.url ?? '')
  const oldSystemToken = useClientSession().oldSystemToken()
  if (request.url.includes('/oldSystem') && oldSystemToken) headers.set(RequestHeader.TOKEN, oldSystemToken)
  return request
}

function addSession({ headers }: InternalAxiosRequestConfig): void {
  const session = useClientSession()
  const token = session.token()
  if (!token) return
  headers.set(RequestHeader.AUTHORIZATION, `Bearer ${token}`)
  const schoolId = session.schoolId()
  if (schoolId && !headers.has(RequestHeader.CAMPUSID)) headers.set(RequestHeader.CAMPUSID, String(schoolId))
}

function rewritePath(path: string): string {
  return path.replace(/^\/?cloudClass/, UrlPrefix.OLD_SYSTEM_PREFIX)
}
