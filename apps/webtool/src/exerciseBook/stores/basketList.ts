import { defineStore } from 'pinia'
import { computed, reactive, ref } from 'vue'
import { createLine } from '../../shell/http/createLine'
import { exerciseApi } from '../exerciseApi'
import type { Id, QuestionRow } from '../records'
import { keepIn } from './keepIn'

/** Whether the teacher wants a question in the basket, until the one that was read again shows it. */
interface Wish { isIn: boolean; isDone: boolean; question?: QuestionRow }

/** The teacher's basket. What is changed shows at once, and as it was before when the service refuses. */
export const useBasketList = defineStore('basketList', () => {
  /** As it was last read. */
  const basketList = ref<QuestionRow[]>([])
  const wishes = reactive(new Map<string, Wish>())
  /** What is in it as the teacher sees it. */
  const ids = computed(() => new Set([
    ...basketList.value.map(({ id }) => String(id)),
    ...wishes.keys(),
  ].filter((id) => wishes.get(id)?.isIn ?? true)))
  const holds = (id: Id): boolean => ids.value.has(String(id))
  const basketTotal = computed(() => ids.value.size)
  const questions = computed(() => {
    const known = new Set(basketList.value.map(({ id }) => String(id)))
    const unread = [...wishes].flatMap(([id, { question }]) => (question && !known.has(id) ? question : []))
    return [...basketList.value.filter(({ id }) => holds(id)), ...unread]
  })

  const inLine = createLine()

  /** Counts what makes an answer that is still on its way old. */
  let reading = 0
  let newest = Promise.resolve()
  /** Settles with the newest list, which holds what has just been put in. */
  function getList(): Promise<void> {
    return newest = read(reading += 1)
  }

  async function read(own: number): Promise<void> {
    const isOld = () => own !== reading
    await inLine(async () => {})
    if (isOld()) return newest
    const shown = [...wishes].filter(([, { isDone }]) => isDone)
    // The client cancels a request when the next one follows.
    const list = await exerciseApi.getQERelateList().catch((error: unknown) => {
      if (!isOld()) throw error
      return []
    })
    if (isOld()) return newest
    basketList.value = list
    for (const [id, wish] of shown) if (wishes.get(id) === wish) wishes.delete(id)
  }

  /**
   * Reads the basket, and answers whether it holds just what the teacher has seen until now: another window may have
   * changed it. Homework takes its questions from the service.
   */
  async function isAsShown(): Promise<boolean> {
    const shown = ids.value
    await getList()
    return shown.size === ids.value.size && [...shown].every(holds)
  }

  async function change(id: Id, wanted: Pick<Wish, 'isIn' | 'question'>, send: () => Promise<unknown>): Promise<void> {
    const key = String(id)
    wishes.set(key, { ...wanted, isDone: false })
    const wish = wishes.get(key)!
    try {
      await inLine(send)
    } catch (error) {
      if (wishes.get(key) === wish) wishes.delete(key)
      throw error
    }
    wish.isDone = true
    // A failure has been told; a later read makes up for it.
    getList().catch(() => {})
  }

  /** With `question` the list shows it before the basket is read again. */
  const addlist = ({ questionId, chapterId }: { questionId: Id; chapterId: Id }, question?: QuestionRow) =>
    change(questionId, { isIn: true, question }, () => exerciseApi.addQuestionExerciseRelate(questionId, chapterId))
  const delList = ({ questionId }: { questionId: Id }) =>
    change(questionId, { isIn: false }, () => exerciseApi.delQuestionExerciseRelate(questionId))

  async function removeAllList(): Promise<void> {
    await inLine(exerciseApi.clearQuestionExerciseRelate)
    forget()
  }

  /** Makes homework of the basket, and leaves it empty: who gives it once more meanwhile finds no questions. */
  const giveAway = (give: () => Promise<Id>) => inLine(async () => {
    const id = await give()
    await exerciseApi.clearQuestionExerciseRelate().then(forget, () => {})
    return id
  })

  function forget(): void {
    reading += 1
    newest = Promise.resolve()
    basketList.value = []
    wishes.clear()
  }

  return { basketList, questions, basketTotal, holds, getList, isAsShown, addlist, delList, removeAllList, giveAway, forget }
}, { persist: keepIn(sessionStorage) })
