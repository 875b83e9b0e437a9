import type { AxiosError } from 'axios'
import { useToast } from '../../ui/useToast'
import { useI18n } from '../locale/LocaleManager'
import { judgeReply } from './envelopes'

/**
 * Adds the words that the client leaves out: it tells refusals of a service, but not a dead network. For what
 * the teacher has started and waits for. What was given up on purpose needs none.
 */
export function tellUntoldFailure(error: unknown): void {
  // Read without the client's own code, which comes behind the first screen.
  const failure = Object(error) as Partial<AxiosError>
  if (failure.code !== 'ERR_CANCELED' && judgeReply(error).kind === 'fine') useToast().error(useI18n().t(`sys.api.${reasonOf(failure)}`))
}

function reasonOf({ isAxiosError, response, code }: Partial<AxiosError>): string {
  if (!isAxiosError || response) return 'errorMessage'
  return code === 'ECONNABORTED' ? 'apiTimeoutMessage' : 'networkExceptionMsg'
}
