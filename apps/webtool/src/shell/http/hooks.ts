/*
 * Does the work around each axios call: it shapes the request, adds the token, registers it for
 * cancelling, and turns replies and failures into data, toasts and rejections. `beforeRequestHook`
 * runs once for a call, `requestInterceptor` again for each resend. `renewSession` must see a
 * reply before `transformResponseHook`, which shows the refusal that is left when no renewal
 * helped. Failures without a usable reply go through `errorInterceptor`.
 */
import { isAxiosError, isCancel, type AxiosInstance, type AxiosResponse } from 'axios'
import { whenHostReady } from '../host'
import { useI18n } from '../locale/LocalI18n'
import { useUserStoreWithOut } from '../stores/user'
import { isEmbedded } from '../surroundings'
import { isZhCN } from '../utils/isZhCN'
import { showToast } from '../utils/showToast'
import { RequestCanceler } from './RequestCanceler'
import { RequestRetry } from './RequestRetry'
import { heldSession, session } from './session'
import { showHttpStatusMessage } from './showHttpStatusMessage'
import { type ClientSettings, type PreparedRequest, type ReplyEnvelope, ReplyState, RequestMethod, type RequestOptions, type SentRequest } from './types'

const canceler = new RequestCanceler()

function beforeRequestHook(request: PreparedRequest, options: RequestOptions): PreparedRequest {
  const { joinPrefix, urlPrefix, apiUrl, joinTime } = options
  const prepared = { ...request, url: joinPrefix ? urlPrefix + request.url : request.url }
  if (apiUrl) prepared.url = apiUrl + prepared.url
  const { params, data } = prepared
  if (prepared.method === RequestMethod.GET) {
    if (typeof params === 'string') {
      // Text params are a piece of the path: `/page` with `/1/20` becomes `/page/1/20?_t=…`.
      prepared.url += joinTime ? `${params}?_t=${Date.now()}` : params
      prepared.params = undefined
    } else if (joinTime) {
      // The time makes the address a new one, so that no cache answers for the service.
      prepared.params = { ...params, _t: Date.now() }
    }
  } else if (typeof params === 'string') {
    prepared.url += params
    prepared.params = undefined
  } else if (!(data instanceof FormData) && !(data && Object.keys(data).length)) {
    // Without a body, or with an empty one, the params become the body. Beside a filled body or a
    // form they stay in the query.
    prepared.data = params
    prepared.params = undefined
  }
  return prepared
}

async function requestInterceptor(request: SentRequest): Promise<SentRequest> {
  if (request.requestOptions.withToken) {
    // A request without the host's token would be answered as an expired session. The teacher space has handed over its own.
    if (!isEmbedded || !useUserStoreWithOut().token) await whenHostReady()
    // Kept on the request, so that a later refusal is judged by the session it was sent with, even
    // if another has begun since.
    request.session = heldSession()
    if (request.session.token) request.headers.set('token', request.session.token)
  }
  canceler.addPending(request)
  return request
}

async function renewSession({ config, data }: AxiosResponse<unknown>): Promise<boolean> {
  const { session: refused, requestOptions, url = '' } = config as SentRequest
  // `Object` makes `{}` of an empty body, so that reading the state can't fail.
  const { state } = Object(await readEnvelope(data)) as Partial<ReplyEnvelope>
  if (!refused || state !== ReplyState.TOKEN_EXPIRE) return false
  // `/lesson/page/1/20?_t=5` with the prefix `/lesson` gives `/page/1/20`, the form in which the
  // exit paths are listed.
  return session.renew({ ...refused, path: url.replace(requestOptions.urlPrefix, '').replace(/\?.*$/, '') })
}

/** Where a file was asked for, a refusal comes as one, too. */
export async function readEnvelope(body: unknown): Promise<unknown> {
  return body instanceof Blob && body.type.includes('json') ? JSON.parse(await body.text()) : body
}

function transformResponseHook(reply: AxiosResponse<ReplyEnvelope | undefined>, options: RequestOptions): unknown {
  // Comes before anything that returns or throws, so that a refused request doesn't stay
  // registered either.
  canceler.removePending(reply.config)
  if (options.isReturnNativeResponse) return reply
  if (!options.isTransformResponse) return reply.data
  const envelope = reply.data
  if (!envelope) throw new Error('http Request has no return value')
  if (envelope.success && envelope.state === ReplyState.SUCCESS) return envelope.data

  let message = envelope.code || '服务异常'
  if (envelope.state === ReplyState.ERROR && !isZhCN()) message = 'Operation failed!'
  if (envelope.state === ReplyState.TOKEN_EXPIRE) {
    message = useI18n().t('axios.LoginExpired')
    // Cancelled requests end without a toast, so the teacher reads of the expiry once and not for
    // each request on its way.
    canceler.removeAllPending()
  }
  showToast(message, 'error')
  throw new Error(message)
}

async function errorInterceptor(client: AxiosInstance, error: unknown): Promise<unknown> {
  // A cancelled request must leave before the removal below: its key may already belong to the
  // request that replaced it.
  if (isCancel(error) || !isAxiosError<{ message?: string; error?: { message?: string } }>(error)) throw error
  const request = error.config as SentRequest | undefined
  if (error.response && request) canceler.removePending(request)
  const { t } = useI18n()
  if (error.code === 'ECONNABORTED' || error.message.includes('timeout')) throw told(t('axios.requestTimeout'))
  if (error.message === 'Network Error') throw told(t('axios.networkError'))
  if (request?.requestOptions.retryRequest.isOpenRetry) {
    // Only reading is repeated, since a change sent twice might be made twice.
    if (request.method?.toUpperCase() === RequestMethod.GET) return new RequestRetry().retry(client, error)
    throw error
  }
  showHttpStatusMessage(error.response?.status, error.response?.data?.error?.message ?? '')
  throw error
}

/** Shows a text and gives it back: such failures reject with the text itself. */
function told(message: string): string {
  showToast(message, 'error')
  return message
}

export const hooks: ClientSettings['hooks'] = {
  beforeRequestHook,
  requestInterceptor,
  renewSession,
  transformResponseHook,
  errorInterceptor,
}
