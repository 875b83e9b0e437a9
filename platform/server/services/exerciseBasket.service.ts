/*
 * Keeps the questions a teacher gathers for a homework. The store takes a basket as a whole list
 * of ids, so adding and removing read the present basket, build the new list and hand it back
 * through fillBasket.
 */
import { defineService, oldSystem } from '../service.ts'
import { exercises } from '../store/exercises.ts'
import { bankQuestions } from '../store/exercises/curriculum.ts'
import { withOldToken } from '../store/signedIn.ts'
import { questionRow } from './exercises/questionRow.ts'

/** Each teacher's basket. A question lies in it once, and taking out what isn't there succeeds. */
export default defineService({
  base: '/api/exercise/basket',
  routes: {
    'GET /getQERelateList': withOldToken(({ world }, { userId }) =>
      oldSystem.success(exercises(world).basketOf(userId).map((question) => questionRow(world, question)))),

    'POST /addQuestionExerciseRelate': withOldToken(({ world, body }, { userId }) => {
      const question = exercises(world).find(body?.questionId)
      if (!question) return oldSystem.refusal('习题不存在')
      // The question is looked up first, so its id comes from the store and not from the request.
      // It goes to the end.
      exercises(world).fillBasket(userId, [...exercises(world).basketOf(userId).map(({ id }) => id), question.id])
      return oldSystem.success()
    }),

    'DELETE /delQuestionExerciseRelate': withOldToken(({ world, body }, { userId }) => {
      // An id that isn't in the basket filters nothing out, and the same list is written back.
      exercises(world).fillBasket(userId, exercises(world).basketOf(userId).map(({ id }) => id).filter((id) => id !== Number(body?.questionId)))
      return oldSystem.success()
    }),

    'DELETE /clearQuestionExerciseRelate': withOldToken(({ world }, { userId }) => {
      exercises(world).fillBasket(userId, [])
      return oldSystem.success()
    }),
  },
  controls: {
    /** Puts so many questions of the bank into the demo teacher's basket, {questions}. */
    fillBasket(world, { questions = 50 }: { questions?: number }) {
      // Takes the first questions in the bank's order; asking for more than it holds gives them
      // all.
      exercises(world).fillBasket(1001, bankQuestions.slice(0, questions).map(({ id }) => id))
    },
  },
})
