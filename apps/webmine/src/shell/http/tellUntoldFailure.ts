import { isAxiosError, isCancel } from 'axios'
import { useToast } from '../../ui/useToast'
import { useI18n } from '../locale/LocaleManager'
import { judgeReply } from './envelopes'

/**
 * Adds the words that the client leaves out: it tells refusals of a service, but not a dead network. For what
 * the teacher has started and waits for. What was given up on purpose needs none.
 */
export function tellUntoldFailure(error: unknown): void {
  if (!isCancel(error) && judgeReply(error).kind === 'fine') useToast().error(useI18n().t(`sys.api.${reasonOf(error)}`))
}

function reasonOf(error: unknown): string {
  if (!isAxiosError(error) || error.response) return 'errorMessage'
  return error.code === 'ECONNABORTED' ? 'apiTimeoutMessage' : 'networkExceptionMsg'
}
