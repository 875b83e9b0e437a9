import { logFailure } from '@teaching/failure-log'
import { useToast } from '../../ui/useToast'
import { tellUntoldFailure } from './tellUntoldFailure'

/**
 * For what the teacher has started: a failure is told, if only once. `words` are for a screen that has its own;
 * where they are empty, the service's are enough. Answers whether it went well.
 */
export async function runForTeacher(action: string, work: () => Promise<unknown>, words?: (error: unknown) => string): Promise<boolean> {
  try {
    await work()
    return true
  } catch (error) {
    logFailure(action, error)
    const text = words?.(error)
    if (text) useToast().error(text)
    else tellUntoldFailure(error)
    return false
  }
}
