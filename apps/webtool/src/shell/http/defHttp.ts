/*
 * Builds the app's HTTP client from defaults and optional overrides, and makes one shared instance
 * as soon as the module loads. The request options set here hold for each request that doesn't
 * bring its own, while the hooks deal with addresses, sessions and errors.
 */
import { settings } from '../settings'
import { deepMerge } from '../utils/merge'
import { hooks } from './hooks'
import { ToolsHttpClient } from './ToolsHttpClient'
import { type ClientSettings, ContentType } from './types'

/**
 * Partial one level down, so an override may name a single request option.
 */
type Overrides = { [Name in keyof ClientSettings]?: Partial<ClientSettings[Name]> }

export function createToolsHttpClient(overrides: Overrides = {}): ToolsHttpClient {
  const defaults: ClientSettings = {
    baseURL: window.__MICRO_APP_ENVIRONMENT__ ? `${location.origin}/` : '/',
    timeout: 60 * 1000,
    headers: { 'Content-Type': ContentType.JSON },
    withCredentials: true,
    requestOptions: {
      joinPrefix: true,
      urlPrefix: settings.lessonService,
      apiUrl: '',
      joinTime: true,
      withToken: true,
      isTransformResponse: true,
      isReturnNativeResponse: false,
      retryRequest: { isOpenRetry: false, count: 5, waitTime: 1000 },
    },
    hooks: { ...hooks },
  }
  return new ToolsHttpClient(deepMerge(defaults, overrides))
}

/** The client through which every screen reaches its services. */
export const defHttp = createToolsHttpClient()
