import { AxiosHeaders, type InternalAxiosRequestConfig } from 'axios'
import { useAppLocaleStore } from '../locale/appLocaleStore'
import { requireSetting } from '../settings'
import { type CarriedSession, useClientSession } from './clientSession'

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

/** A request on its way. */
export interface SentRequest extends InternalAxiosRequestConfig {
  /** What it carries. */
  session?: CarriedSession
  /** As the caller has written it, to send it again. */
  draft?: Pick<InternalAxiosRequestConfig, 'url' | 'data' | 'headers'>
  /** A second refusal counts. */
  isRepeated?: boolean
}

export async function prepareRequest(request: SentRequest): Promise<SentRequest> {
  const { headers } = request
  request.draft = { url: request.url, data: request.data, headers: new AxiosHeaders(headers) }
  const skipsToken = Boolean(headers.get(SKIP_TOKEN))
  headers.delete(SKIP_TOKEN)
  if (!skipsToken) {
    await useClientSession().ready()
    request.session = useClientSession().held()
    addSession(headers, request.session)
  }
  headers.set('Accept-Language', useAppLocaleStore().getLocale)
  if (headers.get(RequestHeader.ENC_FLAG)) {
    const { encryptCfb } = await import('@teaching/ciphers')
    request.data = { encryption: encryptCfb(JSON.stringify(request.data), requireSetting('bodyKey')) }
  }
  request.url = rewritePath(request.url ?? '')
  const { oldSystemToken } = useClientSession().held()
  if (request.url.includes('/oldSystem') && oldSystemToken) headers.set(RequestHeader.TOKEN, oldSystemToken)
  return request
}

function addSession(headers: AxiosHeaders, { accessToken }: CarriedSession): void {
  if (!accessToken) return
  headers.set(RequestHeader.AUTHORIZATION, `Bearer ${accessToken}`)
  const schoolId = useClientSession().schoolId()
  if (schoolId && !headers.has(RequestHeader.CAMPUSID)) headers.set(RequestHeader.CAMPUSID, String(schoolId))
}

function rewritePath(path: string): string {
  return path.replace(/^\/?cloudClass/, UrlPrefix.OLD_SYSTEM_PREFIX)
}
