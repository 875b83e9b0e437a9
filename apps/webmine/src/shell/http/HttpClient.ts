import { type AxiosInstance, type AxiosRequestConfig, type AxiosResponse, create, type CreateAxiosDefaults, isAxiosError } from 'axios'
import { useMessageBox } from '../../ui/useMessageBox'
import { useToast } from '../../ui/useToast'
import { eventBus } from '../eventBus'
import { useI18n } from '../locale/LocaleManager'
import { requireSetting } from '../settings'
import { useClientSession } from './clientSession'
import { judgeReply } from './envelopes'
import { prepareRequest } from './prepareRequest'

const SESSION_EXPIRED = 424

/**
 * The way to all services. A call resolves with the whole envelope. It rejects with the envelope too, and the
 * teacher has been told by then why the service refused.
 */
export class HttpClient {
  /** 1 while the teacher is asked to sign in again, so that many refused calls ask once. */
  errorCount = 0
  readonly service: AxiosInstance

  constructor(config: CreateAxiosDefaults) {
    this.service = create(config)
    this.service.interceptors.request.use(prepareRequest)
    this.service.interceptors.response.use(
      (response) => this.#readReply(response) as Promise<AxiosResponse>,
      (error: unknown) => this.#readFailure(error),
    )
  }

  get<Result>(path: string, params?: object, config?: AxiosRequestConfig): Promise<Result> {
    return this.#send({ ...config, method: 'GET', url: path, params })
  }

  post<Result>(path: string, body?: unknown, config?: AxiosRequestConfig): Promise<Result> {
    return this.#send({ ...config, method: 'POST', url: path, data: body })
  }

  put<Result>(path: string, body?: unknown, config?: AxiosRequestConfig): Promise<Result> {
    return this.#send({ ...config, method: 'PUT', url: path, data: body })
  }

  delete<Result>(path: string, body?: unknown, config?: AxiosRequestConfig): Promise<Result> {
    return this.#send({ ...config, method: 'DELETE', url: path, data: body })
  }

  download(path: string, body?: unknown, config?: AxiosRequestConfig): Promise<Blob> {
    return this.post(path, body, { ...config, responseType: 'blob' })
  }

  downloadGet(path: string, config?: AxiosRequestConfig, more?: AxiosRequestConfig): Promise<Blob> {
    return this.#send({ ...config, ...more, method: 'GET', url: path, responseType: 'blob' })
  }

  /** The reply's handler gives the body in the response's place. */
  #send<Result>(config: AxiosRequestConfig): Promise<Result> {
    return this.service.request(config) as Promise<Result>
  }

  async #readReply({ data }: AxiosResponse<unknown>): Promise<unknown> {
    await this.#passIfFine(data)
    const { encryption } = Object(data) as { encryption?: string }
    if (!encryption) return data
    const { decryptCfb } = await import('@teaching/ciphers')
    const decrypted: unknown = JSON.parse(decryptCfb(encryption, requireSetting('bodyKey')))
    await this.#passIfFine(decrypted)
    return decrypted
  }

  async #passIfFine(reply: unknown): Promise<void> {
    const envelope = await readEnvelope(reply)
    const verdict = judgeReply(envelope)
    if (verdict.kind === 'fine') return
    if (verdict.kind === 'refused') useToast().error(verdict.text)
    else this.#endSession()
    await Promise.reject(envelope)
  }

  async #readFailure(error: unknown): Promise<never> {
    const response = isAxiosError(error) ? error.response : undefined
    if (response?.status === SESSION_EXPIRED) this.#endSession()
    const body = await readEnvelope(response?.data)
    const { code, msg } = Object(body) as { code?: unknown; msg?: string }
    if (code === 1) useToast().error(msg ?? '')
    return Promise.reject(body || error)
  }

  /** Without a token there is nothing to ask: the teacher knows already, or never was signed in. */
  #endSession(): void {
    if (this.errorCount) return
    const { token, oldSystemToken } = useClientSession()
    if (token() || oldSystemToken()) void this.#askToSignIn()
    else eventBus.emit('home.showLoginDialog', true)
  }

  async #askToSignIn(): Promise<void> {
    this.errorCount = 1
    const { token, oldSystemToken, dropTokens } = useClientSession()
    const tokens = [token(), oldSystemToken()].join()
    try {
      await useMessageBox().confirm(useI18n().t('sys.api.tokenExpired'))
      eventBus.emit('home.showLoginDialog', true)
    } catch {
      // The teacher has closed the question and may go on looking, or the next one has come with other tokens.
      if (tokens === [token(), oldSystemToken()].join()) dropTokens()
    } finally {
      this.errorCount = 0
    }
  }
}

/** A file that couldn't be had comes as the envelope of its refusal, wrapped as a file. */
async function readEnvelope(reply: unknown): Promise<unknown> {
  if (!(reply instanceof Blob) || !reply.type.includes('json')) return reply
  try {
    return JSON.parse(await reply.text())
  } catch {
    return reply
  }
}
