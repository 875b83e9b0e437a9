import { hostAnswerLimitMs } from '@teaching/host'
import { inTime } from '@teaching/in-time'
import { whenHostReady } from '../../shell/host'
import { useUserStoreWithOut } from '../../shell/stores/user'
import { getLocalItem, setLocalItem } from '../../shell/utils/storage'
import { exerciseApi } from '../exerciseApi'
import { useBasketList } from './basketList'
import { useExerciseBaseData } from './exerciseBaseData'
import { useMoreImport } from './moreImport'

const key = 'exerciseTeacher'

/**
 * Teachers share boards, and the stores outlast them. Whoever comes next begins with empty ones; who only signs in again
 * keeps textbook and paper. Answers whether somebody else has come.
 */
export async function forgetOtherTeacher(): Promise<boolean> {
  await whenHostReady()
  // Enough to know a session again, and no key to it.
  const session = useUserStoreWithOut().getToken?.slice(-12) ?? ''
  const before = getLocalItem(key)
  const [lastSession, lastTeacher] = before.split('\n')
  if (session === lastSession) return false
  const asked = exerciseApi.getUserInfoByToken().then(({ sessionUser: { userId, userName, userIconPath } }) => {
    const teacher = String(userId ?? userName + userIconPath)
    setLocalItem(key, `${session}\n${teacher}`)
    return teacher
  }, () => '')
  if (!before) {
    // The first teacher here finds nothing of anybody's, and needn't wait.
    setLocalItem(key, session)
    return false
  }
  // Nobody is told from somebody else when the service doesn't answer: then nothing may show.
  const teacher = await inTime(asked, hostAnswerLimitMs)
  if (teacher && teacher === lastTeacher) return false
  // What is done from now on is no longer the last teacher's.
  if (!teacher) setLocalItem(key, session)
  useExerciseBaseData().$reset()
  useBasketList().forget()
  useMoreImport().$reset()
  return true
}
