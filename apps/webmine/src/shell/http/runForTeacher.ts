import { logFailure } from '@teaching/failure-log'
import { useToast } from '../../ui/useToast'
import { tellUntoldFailure } from './tellUntoldFailure'

/**
 * For what the teacher has started: a failure is told, if only once. `words` are for a screen that has its own.
 * Answers whether it went well.
 */
export async function runForTeacher(action: string, work: () => Promise<unknown>, words?: (error: unknown) => string): Promise<boolean> {
  try {
    await work()
    return true
  } catch (error) {
    logFailure(action, error)
    if (words) useToast().error(words(error))
    else tellUntoldFailure(error)
    return false
  }
}
