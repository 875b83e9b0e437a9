/*
 * Builds clients from shared axios defaults, with overrides merged in, such as the `adapter` that
 * the tests pass; `httpClient` is the ready-made instance without overrides.
 */
import type { CreateAxiosDefaults } from 'axios'
import { settings } from '../settings'
import { deepMerge } from '../utils/deepMerge'
import { HttpClient } from './HttpClient'

export const apiBase = `${settings.apiOrigin}/api`

const standard: CreateAxiosDefaults = {
  baseURL: apiBase,
  timeout: settings.requestTimeoutMs,
  withCredentials: true,
  // A list repeats its key.
  paramsSerializer: { indexes: null },
}

export function createHttpClient(overrides?: CreateAxiosDefaults): HttpClient {
  return new HttpClient(deepMerge(standard, overrides))
}

export const httpClient = createHttpClient()
