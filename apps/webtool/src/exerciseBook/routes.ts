/*
 * Maps the addresses of the exercise book to screens, each loaded when its route is first visited.
 * One outer component holds them all, and the menu component holds just the bank, editor and
 * record screens.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  {
    path: '/exercise-book',
    component: () => import('./ExerciseBooks.vue'),
    children: [
      {
        path: '',
        // Paths without a leading slash join the parent's, as in "/exercise-book/fill"; the two
        // paper paths start with one, so they stand alone though nested.
        component: () => import('./menu/ExerciseBookMenu.vue'),
        // Hosts open the bare address.
        redirect: ({ query }) => ({ path: '/exercise-book/bank', query }),
        children: [
          { path: 'bank', component: () => import('./bank/ExerciseBank.vue') },
          { path: 'mybank', component: () => import('./mybank/MyExerciseBank.vue') },
          { path: 'choice', component: () => import('./editing/ChoiceQuestionEditor.vue') },
          { path: 'fill', component: () => import('./editing/FillQuestionEditor.vue') },
          { path: 'mine', component: () => import('./editing/JudgeQuestionEditor.vue') },
          { path: 'answer', component: () => import('./editing/AnswerQuestionEditor.vue') },
          { path: 'record', component: () => import('./record/HomeworkRecord.vue') },
        ],
      },
      { path: '/exercise-paper', component: () => import('./paper/PaperComposition.vue') },
      { path: '/exercise-nextStep', component: () => import('./paper/PaperHomework.vue') },
    ],
  },
] satisfies RouteRecordRaw[]
