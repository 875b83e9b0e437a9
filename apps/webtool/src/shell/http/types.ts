import type { Session } from '@teaching/session'
import type { AxiosInstance, AxiosRequestConfig, AxiosResponse, InternalAxiosRequestConfig, ResponseType } from 'axios'

/** The body of every reply of the lesson-preparation service; `code` is the text for the teacher. */
export interface ReplyEnvelope<Data = unknown> {
  success: boolean
  state: string
  code: string
  data: Data
}

export enum ReplyState {
  SUCCESS = '1',
  ERROR = '2',
  TOKEN_EXPIRE = '106',
}

export enum RequestMethod {
  GET = 'GET',
  POST = 'POST',
  PUT = 'PUT',
  DELETE = 'DELETE',
}

export enum ContentType {
  JSON = 'application/json;charset=UTF-8',
  FORM_URLENCODED = 'application/x-www-form-urlencoded;charset=UTF-8',
  FORM_DATA = 'multipart/form-data;charset=UTF-8',
}

export interface RequestDescription {
  /** Path of the service, beginning with "/". */
  url: string
  /** A record, or a text that goes behind the path. */
  params?: Record<string, unknown> | string
  data?: Record<string, unknown> | unknown[] | FormData
  /** Replaces the default headers. */
  headers?: Record<string, string>
  responseType?: ResponseType
  onUploadProgress?: AxiosRequestConfig['onUploadProgress']
  /** How many milliseconds it may take, where the default is too short. */
  timeout?: number
}

export interface RequestOptions {
  /** Put `urlPrefix` in front of the path. */
  joinPrefix: boolean
  urlPrefix: string
  apiUrl: string
  /** Add the time stamp `_t` to GET requests. */
  joinTime: boolean
  withToken: boolean
  /** Answer the envelope's `data`; the whole body when off. */
  isTransformResponse: boolean
  /** Answer the whole HTTP reply. */
  isReturnNativeResponse: boolean
  retryRequest: { isOpenRetry: boolean; count: number; waitTime: number }
}

export type PreparedRequest = RequestDescription & { method: RequestMethod }

/** A request on its way, with the options that its hooks read. */
export interface SentRequest extends InternalAxiosRequestConfig {
  requestOptions: RequestOptions
  /** What it carries. */
  session?: Session
  retryCount?: number
}

export interface ClientSettings {
  baseURL: string
  timeout: number
  headers: Record<string, string>
  withCredentials: boolean
  requestOptions: RequestOptions
  hooks: {
    beforeRequestHook(request: PreparedRequest, options: RequestOptions): PreparedRequest
    /** Whether a refused request may go again, with a new session. */
    renewSession(reply: AxiosResponse): Promise<boolean>
    transformResponseHook(reply: AxiosResponse, options: RequestOptions): unknown
    requestInterceptor(request: SentRequest): Promise<SentRequest>
    errorInterceptor(client: AxiosInstance, error: unknown): Promise<unknown>
  }
}
