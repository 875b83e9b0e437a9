import type { CreateAxiosDefaults } from 'axios'
import { settings } from '../settings'
import { deepMerge } from '../utils/deepMerge'
import { HttpClient } from './HttpClient'

const standard: CreateAxiosDefaults = {
  baseURL: `${settings.apiOrigin}/api`,
  timeout: settings.requestTimeoutMs,
  withCredentials: true,
  // A list repeats its key.
  paramsSerializer: { indexes: null },
}

export function createHttpClient(overrides?: CreateAxiosDefaults): HttpClient {
  return new HttpClient(deepMerge(standard, overrides))
}

export const httpClient = createHttpClient()
