import { type AxiosError, type AxiosRequestConfig, type AxiosResponse, create, type InternalAxiosRequestConfig, isAxiosError, isCancel } from 'axios'
import { t } from '../locale/i18n'
import { preferences } from '../preferences/preferences'
import { settings } from '../settings'
import { useAccessStore } from '../stores/access'
import { useAuthStore } from '../stores/auth'
import { useUserStore } from '../stores/user'
import { useMessage } from '../useMessage'
import { closeLoadingMask, openLoadingMask } from './loadingMask'
import { toAcceptLanguage } from './toAcceptLanguage'

interface Envelope {
  code?: unknown
  state?: unknown
  data?: unknown
  msg?: string
  message?: string
}

export interface RequestOptions {
  /** Query parameters; absent ones are left out. */
  params?: Record<string, unknown>
  headers?: Record<string, string>
  /** Show the loading mask while the call runs. */
  loading?: boolean
  /** Send neither tokens nor school. */
  skipToken?: boolean
}

type SentRequest = InternalAxiosRequestConfig & RequestOptions

const statusTexts: Record<number, string> = {
  400: 'badRequest',
  401: 'unauthorized',
  403: 'forbidden',
  404: 'notFound',
  408: 'requestTimeout',
}

/**
 * A client for the authentication service. A call gives the envelope's `data`; by the time it rejects, the
 * teacher has read why, and the reason is the service's reply or, without one, the transport's error.
 */
export function createSignInRequestClient(baseURL: string, overrides: AxiosRequestConfig = {}) {
  const client = create({ baseURL, timeout: 10_000, headers: { 'Content-Type': 'application/json;charset=utf-8' }, ...overrides })
  client.interceptors.request.use((request) => prepare(request as SentRequest))
  const message = useMessage()
  let isHandlingExpiry = false

  async function send(config: AxiosRequestConfig & RequestOptions): Promise<unknown> {
    if (config.loading) openLoadingMask()
    try {
      return unwrap(await client.request<Envelope>(config))
    } catch (error) {
      if (!isAxiosError<{ error?: string; message?: string } | undefined>(error) || isCancel(error)) throw error
      // The page still holds the last session, which mustn't cost the next sign-in its first try.
      const carried = error.config?.headers.get('Authorization')
      if (error.response?.status === 424 && carried && !config.skipToken) {
        const access = useAccessStore()
        if (carried === `Bearer ${access.accessToken}`) access.setAccessToken(null)
        return await send({ ...config, skipToken: true })
      }
      message.error(textOf(error))
      await handleExpiry(error.response?.status)
      throw error.response?.data || error
    } finally {
      if (config.loading) closeLoadingMask()
    }
  }

  function unwrap({ data: envelope }: AxiosResponse<Envelope>): unknown {
    const refusal = refusalOf(envelope)
    if (refusal) message.error(refusal)
    if (refusal || envelope?.code !== 0) throw envelope
    return envelope.data
  }

  /** The next sign-in brings new tokens; the host isn't told. */
  async function handleExpiry(status: number | undefined): Promise<void> {
    if (status !== 401 && (status !== 424 || isHandlingExpiry)) return
    const access = useAccessStore()
    const showsDialog = preferences.app.loginExpiredMode === 'modal' && access.isAccessChecked
    access.setAccessToken(null)
    if (showsDialog) access.setLoginExpired(true)
    if (status === 401) {
      console.warn('Access token or refresh token is invalid or expired. ')
      return
    }
    message.error('登录已过期，请重新登录')
    if (showsDialog) return
    isHandlingExpiry = true
    await useAuthStore().logout()
    isHandlingExpiry = false
  }

  return {
    get: (url: string, options?: RequestOptions) => send({ method: 'GET', url, ...options }),
    post: (url: string, data?: unknown, options?: RequestOptions) => send({ method: 'POST', url, data, ...options }),
    put: (url: string, data?: unknown, options?: RequestOptions) => send({ method: 'PUT', url, data, ...options }),
    delete: (url: string, options?: RequestOptions) => send({ method: 'DELETE', url, ...options }),
  }
}

/** The app's one client. */
export const signInRequest = createSignInRequestClient(settings.serviceAddress)

function prepare(request: SentRequest): SentRequest {
  const { headers } = request
  if (!request.skipToken) {
    const { accessToken, oldAccessToken } = useAccessStore()
    const schoolId = useUserStore().userInfo?.schoolId
    if (accessToken) headers.set('Authorization', `Bearer ${accessToken}`)
    if (schoolId && !headers.has('campusId')) headers.set('campusId', String(schoolId))
    if (oldAccessToken && request.url?.includes('/oldSystem')) headers.set('token', oldAccessToken)
  }
  const language = toAcceptLanguage(preferences.app.locale)
  if (language) headers.set('Accept-Language', language)
  return request
}

/** What a refused request shows; replies of the old system carry their text in `code`. */
function refusalOf(envelope: Envelope | undefined): string | undefined {
  if (envelope?.code === 1) return envelope.msg || envelope.message || 'Business Error'
  if (envelope?.state === '106') return String(envelope.code || 'Token expired')
  if (envelope?.state === '2' || envelope?.state === '3') return String(envelope.code || 'System error')
  return undefined
}

function textOf(error: AxiosError<{ error?: string; message?: string } | undefined>): string {
  const body = error.response?.data
  const given = body?.error ?? body?.message
  if (given) return given
  if (error.message.includes('Network Error')) return t('ui.fallback.http.networkError')
  if (error.message.includes('timeout')) return t('ui.fallback.http.requestTimeout')
  return t(`ui.fallback.http.${statusTexts[error.response?.status ?? 0] ?? 'internalServerError'}`)
}
