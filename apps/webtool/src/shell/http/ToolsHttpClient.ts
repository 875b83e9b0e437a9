/*
 * Wraps an axios instance whose behaviour comes from the hooks in its settings. The verbs set the
 * method and end in `request`, which prepares the address, encodes the body, sends, lets the hooks
 * renew the session and hands the reply on to be unwrapped. `getFile` takes the raw reply by the
 * same way and looks into it itself.
 */
import { type AxiosInstance, type AxiosRequestConfig, type AxiosResponse, create } from 'axios'
import { readEnvelope } from './hooks'
import { type ClientSettings, ContentType, type PreparedRequest, type RequestDescription, RequestMethod, type RequestOptions, type SentRequest } from './types'

/**
 * Answers a reply's `data` and has told the teacher of every failure by the time it rejects.
 * Two requests with the same method and path never run at once: the later cancels the earlier.
 */
export class ToolsHttpClient {
  readonly #client: AxiosInstance
  readonly #settings: ClientSettings

  constructor(settings: ClientSettings) {
    const { hooks, requestOptions: _options, ...config } = settings
    this.#settings = settings
    this.#client = create(config)
    this.#client.interceptors.request.use((request) => hooks.requestInterceptor(request as SentRequest))
    this.#client.interceptors.response.use(undefined, (error: unknown) => hooks.errorInterceptor(this.#client, error) as never)
  }

  get<Data = unknown>(description: RequestDescription, options?: Partial<RequestOptions>): Promise<Data> {
    return this.request({ ...description, method: RequestMethod.GET }, options)
  }

  post<Data = unknown>(description: RequestDescription, options?: Partial<RequestOptions>): Promise<Data> {
    return this.request({ ...description, method: RequestMethod.POST }, options)
  }

  put<Data = unknown>(description: RequestDescription, options?: Partial<RequestOptions>): Promise<Data> {
    return this.request({ ...description, method: RequestMethod.PUT }, options)
  }

  delete<Data = unknown>(description: RequestDescription, options?: Partial<RequestOptions>): Promise<Data> {
    return this.request({ ...description, method: RequestMethod.DELETE }, options)
  }

  /** A file. A refusal comes as JSON in its place, and is told like any other. */
  async getFile(description: RequestDescription): Promise<Blob> {
    const reply = await this.get<AxiosResponse<Blob>>({ ...description, responseType: 'blob' }, { isReturnNativeResponse: true })
    const envelope = await readEnvelope(reply.data)
    // `readEnvelope` gives back the same object unless the blob's type is JSON, so identity tells
    // a file from a refusal.
    if (envelope === reply.data) return reply.data
    const { requestOptions } = reply.config as SentRequest
    // With `isReturnNativeResponse` off, the hook reads the state, shows the refusal and throws
    // it. An envelope of success gets past it to the error below.
    this.#settings.hooks.transformResponseHook({ ...reply, data: envelope }, { ...requestOptions, isReturnNativeResponse: false })
    throw new Error('The service answers without a file')
  }

  async request<Data = unknown>(description: PreparedRequest, options: Partial<RequestOptions> = {}): Promise<Data> {
    const { hooks, requestOptions: defaults, headers } = this.#settings
    const requestOptions = { ...defaults, ...options }
    const request = hooks.beforeRequestHook(description, requestOptions)
    // Decides the encoding only; a header of the request wins over the client's.
    const contentType = { ...headers, ...request.headers }['Content-Type']
    const config = { ...request, data: encodeBody(request.data, contentType), requestOptions } as AxiosRequestConfig
    let reply = await this.#client.request<unknown>(config)
    // The same config is sent again: the request interceptor puts in the token at each sending, so
    // this one carries the renewed session, and the prefix isn't added twice.
    if (await hooks.renewSession(reply)) reply = await this.#client.request(config)
    return hooks.transformResponseHook(reply, requestOptions) as Data
  }
}

function encodeBody(data: RequestDescription['data'], contentType: string | undefined): unknown {
  if (!data || data instanceof FormData) return data
  if (contentType === ContentType.FORM_DATA) {
    const form = new FormData()
    // A blob stays a blob; anything else becomes text, so 7 is sent as `7` and null as `null`.
    for (const [name, value] of Object.entries(data)) form.append(name, value instanceof Blob ? value : String(value))
    return form
  }
  if (contentType !== ContentType.FORM_URLENCODED) return data
  const query = new URLSearchParams()
  for (const [name, value] of Object.entries(data)) {
    // `{ ids: [1, 2], name: 'a' }` gives the entries `ids[]=1`, `ids[]=2` and `name=a`; an empty
    // array gives none.
    if (Array.isArray(value)) value.forEach((item) => query.append(`${name}[]`, String(item)))
    else query.append(name, String(value))
  }
  return query
}
