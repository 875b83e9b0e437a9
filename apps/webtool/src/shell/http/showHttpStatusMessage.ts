/*
 * Turns an HTTP status into an error toast, worded by the server for 400 and 401 and by the
 * message catalogue for the listed statuses.
 */
import { useI18n } from '../locale/LocalI18n'
import { showToast } from '../utils/showToast'

const statusKeys: Record<number, string> = {
  403: 'axios.userIsAuthorized',
  404: 'axios.resourceNotFound',
  405: 'axios.requestNotAllowed',
  408: 'axios.NetworkRequestTimeout',
  500: 'axios.contactAdministrator',
  501: 'axios.networkNotImplemented',
  502: 'axios.networkErr',
  503: 'axios.serviceIsUnavailable',
  504: 'axios.requestTimeout',
  505: 'axios.httpVersionNotSupport',
}

/** Tells the teacher what an HTTP status means; statuses without a text show nothing. */
export function showHttpStatusMessage(status: number | undefined, serverMessage: string): void {
  const { t } = useI18n()
  let message = ''
  // An empty server message leaves a 400 silent, while a 401 then falls back to a translated text.
  if (status === 400) message = serverMessage
  else if (status === 401) message = serverMessage || t('axios.userHasNotPermission')
  else if (status !== undefined && statusKeys[status]) message = t(statusKeys[status])
  if (message) showToast(message, 'error')
}
