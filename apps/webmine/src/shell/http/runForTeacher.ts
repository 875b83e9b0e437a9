import { logFailure } from '@teaching/failure-log'
import { tellUntoldFailure } from './tellUntoldFailure'

/** For what the teacher has started: a failure is told, if only once. Answers whether it went well. */
export async function runForTeacher(action: string, work: () => Promise<unknown>): Promise<boolean> {
  try {
    await work()
    return true
  } catch (error) {
    logFailure(action, error)
    tellUntoldFailure(error)
    return false
  }
}
