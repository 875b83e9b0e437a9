/*
 * Runs the stores against a fake service whose basket and teacher the tests set through one shared
 * object. The additions are slower than the readings, and a later reading cancels an earlier one,
 * so that the order of calls shows in the result.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { useUserStoreWithOut } from '../../shell/stores/user'
import { useBasketList } from './basketList'
import { useExerciseBaseData } from './exerciseBaseData'
import { forgetOtherTeacher } from './forgetOtherTeacher'

const service = vi.hoisted(() => ({ basket: [] as number[], teacher: async () => ({ sessionUser: { userId: 0 } }) }))
vi.mock('@teaching/host', async (load) => ({ ...await load<object>(), hostAnswerLimitMs: 20 }))
vi.mock('../../shell/host', () => ({ whenHostReady: async () => {} }))
vi.mock('../exerciseApi', () => {
  let reading = 0
  return {
    exerciseApi: {
      getUserInfoByToken: () => service.teacher(),
      addQuestionExerciseRelate: async (id: number) => {
        await new Promise((resolve) => { setTimeout(resolve, 20) })
        service.basket.push(id)
      },
      getQERelateList: async () => {
        const own = reading += 1
        // Copied before the wait: an addition that lands meanwhile is missing from this reading,
        // as one started at once after `addlist` would show.
        const list = service.basket.map((id) => ({ id }))
        await new Promise((resolve) => { setTimeout(resolve, 5) })
        if (own !== reading) throw new Error('cancelled by the next one')
        return list
      },
    },
  }
})

beforeEach(() => setActivePinia(createPinia()))

it('lists a question as soon as it is put into the basket, and once when the basket has been read', async () => {
  const basket = useBasketList()
  void basket.addlist({ questionId: 7, chapterId: 1 }, { id: 7, title: '春天', questionTypes: 1 })
  expect(basket.questions).toMatchObject([{ title: '春天' }])
  await basket.getList()
  expect(basket.questions).toEqual([{ id: 7 }])
})

// After "other" the service stays silent, and the note in local storage holds a session without a
// teacher. So "third" finds empty stores although it belongs to teacher 1 again: nobody knows who
// came in between.
it('keeps what a teacher has left from the next one, also when the service was silent in between', async () => {
  const user = useUserStoreWithOut()
  const base = useExerciseBaseData()
  const open = async (session: string, userId?: number) => {
    user.setToken(session)
    service.teacher = async () => (userId ? { sessionUser: { userId } } : new Promise(() => {}))
    const isOther = await forgetOtherTeacher()
    // The very first call returns before the service's answer is awaited; this turn leaves room
    // for the teacher to be noted.
    await Promise.resolve()
    const found = base.lastIds
    base.lastIds = [session]
    return [isOther, found]
  }
  expect(await open('first', 1)).toEqual([false, []])
  expect(await open('again', 1)).toEqual([false, ['first']])
  expect(await open('other')).toEqual([true, []])
  expect(await open('third', 1)).toEqual([true, []])
})
