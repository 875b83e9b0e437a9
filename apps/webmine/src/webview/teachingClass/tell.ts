import { logFailure } from '@teaching/failure-log'
import { tellUntoldFailure } from '../../shell/http/tellUntoldFailure'
import { useToast } from '../../ui/useToast'

/** Does something for the teacher and says how it went. Without words for a failure the service's own are enough. */
export async function tell(work: () => Promise<unknown>, success: string, failure: string | ((error: unknown) => string) = ''): Promise<boolean> {
  try {
    await work()
    useToast().success(success)
    return true
  } catch (error) {
    logFailure(success, error)
    const text = typeof failure === 'function' ? failure(error) : failure
    if (text) useToast().error(text)
    else tellUntoldFailure(error)
    return false
  }
}
