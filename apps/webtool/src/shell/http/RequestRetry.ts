/*
 * Sends a failed request again through the same client after a pause, until the count in the
 * request's own options is used up. Then it shows a message and rejects with the last error.
 */
import type { AxiosError, AxiosInstance } from 'axios'
import { useI18n } from '../locale/LocalI18n'
import { showToast } from '../utils/showToast'
import type { SentRequest } from './types'

export class RequestRetry {
  async retry(client: AxiosInstance, error: AxiosError<{ message?: string }>): Promise<unknown> {
    const request = error.config as SentRequest
    const { count, waitTime } = request.requestOptions.retryRequest
    // Kept on the request, since each failure creates a new `RequestRetry`.
    request.retryCount ??= 0
    if (request.retryCount >= count) {
      showToast(error.response?.data?.message || useI18n().t('axios.serviceAbnormal'), 'error')
      throw error
    }
    request.retryCount += 1
    await this.delay(waitTime)
    return client(request)
  }

  delay(milliseconds: number): Promise<void> {
    return new Promise((resolve) => { setTimeout(resolve, milliseconds) })
  }
}
