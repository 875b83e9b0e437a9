import { runForTeacher } from '../../shell/http/runForTeacher'
import { useToast } from '../../ui/useToast'

/** Does something for the teacher and says how it went. Without words for a failure the service's own are enough. */
export function tell(work: () => Promise<unknown>, success: string, failure: string | ((error: unknown) => string) = ''): Promise<boolean> {
  return runForTeacher(success, async () => {
    await work()
    useToast().success(success)
  }, typeof failure === 'function' ? failure : () => failure)
}
