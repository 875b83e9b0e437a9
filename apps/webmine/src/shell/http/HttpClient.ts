import { type AxiosInstance, type AxiosRequestConfig, type AxiosResponse, CanceledError, create, type CreateAxiosDefaults, isAxiosError } from 'axios'
import { useToast } from '../../ui/useToast'
import { requireSetting } from '../settings'
import { useClientSession } from './clientSession'
import { expiredReply, judgeReply } from './envelopes'
import { prepareRequest, type SentRequest } from './prepareRequest'

const SESSION_EXPIRED = 424
const SESSION_MISSING = 401

/**
 * The way to all services. A call resolves with the whole envelope. It rejects with the envelope too, and the
 * teacher has been told by then why the service refused. Whatever comes for a teacher who has gone counts as cancelled:
 * the next one must neither see it nor read how it went.
 */
export class HttpClient {
  readonly service: AxiosInstance

  constructor(config: CreateAxiosDefaults) {
    this.service = create(config)
    this.service.interceptors.request.use(prepareRequest)
    this.service.interceptors.response.use(
      (response) => this.#readReply(response) as Promise<AxiosResponse>,
      (error: unknown) => this.#readFailure(error),
    )
  }

  /** 1 while the teacher is asked to sign in again, however many calls have found the session over. */
  get errorCount(): number {
    return useClientSession().errorCount()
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

  async #readReply({ config, data }: AxiosResponse<unknown>): Promise<unknown> {
    endForNextTeacher(config)
    const reply = judgeReply(data).kind === 'fine' ? await decipher(data) : data
    const envelope = await readEnvelope(reply)
    const verdict = judgeReply(envelope)
    if (verdict.kind === 'fine') return reply
    if (verdict.kind === 'refused') useToast().error(verdict.text)
    else if (await mayGoAgain(config)) return this.#sendAgain(config)
    return Promise.reject(envelope)
  }

  async #readFailure(error: unknown): Promise<unknown> {
    const { config, response } = isAxiosError(error) ? error : {}
    endForNextTeacher(config)
    if (response?.status === SESSION_EXPIRED && await mayGoAgain(response.config)) return this.#sendAgain(response.config)
    if (response?.status === SESSION_MISSING && await mayGoAgain(response.config, false)) return this.#sendAgain(response.config)
    const body = await readEnvelope(response?.data)
    const { code, msg } = Object(body) as { code?: unknown; msg?: string }
    if (code === 1) useToast().error(msg ?? '')
    else if (hasToldOfEnd(response?.config)) return Promise.reject({ ...Object(body) as object, ...expiredReply })
    return Promise.reject(body || error)
  }

  #sendAgain(sent: SentRequest): Promise<unknown> {
    return this.#send({ ...sent, ...sent.draft, isRepeated: true } as AxiosRequestConfig)
  }
}

function endForNextTeacher(request?: SentRequest): void {
  const sender = request?.session?.teacher
  const { teacher } = useClientSession().held()
  if (sender && teacher && sender !== teacher) throw new CanceledError('The teacher has gone')
}

function hasToldOfEnd(request?: SentRequest): boolean {
  return Boolean(request?.session && useClientSession().hasToldOfEnd(request.session))
}

/** Whether a refused request may go again, with a new session. */
async function mayGoAgain({ session, isRepeated }: SentRequest, isOver = true): Promise<boolean> {
  if (!session) return false
  return await useClientSession().renew(session, isOver) && !isRepeated
}

async function decipher(reply: unknown): Promise<unknown> {
  const { encryption } = Object(reply) as { encryption?: string }
  if (!encryption) return reply
  const { decryptCfb } = await import('@teaching/ciphers')
  return JSON.parse(decryptCfb(encryption, requireSetting('bodyKey')))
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
