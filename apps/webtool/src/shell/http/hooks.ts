import { isAxiosError, isCancel, type AxiosInstance, type AxiosResponse } from 'axios'
import { whenHostReady } from '../host'
import { useI18n } from '../locale/LocalI18n'
import { useUserStoreWithOut } from '../stores/user'
import { isZhCN } from '../utils/isZhCN'
import { showToast } from '../utils/showToast'
import { RequestCanceler } from './RequestCanceler'
import { RequestRetry } from './RequestRetry'
import { tellHostOfExpiry } from './sessionExpiry'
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
      prepared.url += joinTime ? `${params}?_t=${Date.now()}` : params
      prepared.params = undefined
    } else if (joinTime) {
      prepared.params = { ...params, _t: Date.now() }
    }
  } else if (typeof params === 'string') {
    prepared.url += params
    prepared.params = undefined
  } else if (!(data instanceof FormData) && !(data && Object.keys(data).length)) {
    prepared.data = params
    prepared.params = undefined
  }
  return prepared
}

async function requestInterceptor(request: SentRequest): Promise<SentRequest> {
  if (request.requestOptions.withToken) {
    // A request without the host's token would be answered as an expired session.
    await whenHostReady()
    const token = useUserStoreWithOut().getToken
    if (token) request.headers.set('token', token)
  }
  canceler.addPending(request)
  return request
}

function transformResponseHook(reply: AxiosResponse<ReplyEnvelope | undefined>, options: RequestOptions): unknown {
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
    canceler.removeAllPending()
    tellHostOfExpiry((reply.config.url ?? '').replace(options.urlPrefix, '').replace(/\?.*$/, ''))
  }
  showToast(message, 'error')
  throw new Error(message)
}

async function errorInterceptor(client: AxiosInstance, error: unknown): Promise<unknown> {
  if (isCancel(error) || !isAxiosError<{ message?: string; error?: { message?: string } }>(error)) throw error
  const request = error.config as SentRequest | undefined
  if (error.response && request) canceler.removePending(request)
  const { t } = useI18n()
  if (error.code === 'ECONNABORTED' || error.message.includes('timeout')) throw told(t('axios.requestTimeout'))
  if (error.message === 'Network Error') throw told(t('axios.networkError'))
  if (request?.requestOptions.retryRequest.isOpenRetry) {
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
  transformResponseHook,
  errorInterceptor,
}
