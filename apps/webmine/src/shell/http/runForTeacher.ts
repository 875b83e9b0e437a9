import { logFailure } from '@teaching/failure-log'
import { tellUntoldFailure } from './tellUntoldFailure'

/** For what the teacher has started: a failure is told, if only once. */
export async function runForTeacher(action: string, work: () => Promise<unknown>): Promise<void> {
  try {
    await work()
  } catch (error) {
    logFailure(action, error)
    tellUntoldFailure(error)
  }
}
