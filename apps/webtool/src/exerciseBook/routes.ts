import type { RouteRecordRaw } from 'vue-router'

export default [
  {
    path: '/exercise-book',
    component: () => import('./ExerciseBooks.vue'),
    children: [
      {
        path: '',
        component: () => import('./menu/ExerciseBookMenu.vue'),
        // Hosts open the bare address.
        redirect: ({ query }) => ({ path: '/exercise-book/bank', query }),
        children: [
          { path: 'bank', component: () => import('./bank/ExerciseBank.vue') },
          { path: 'record', component: () => import('./record/HomeworkRecord.vue') },
        ],
      },
    ],
  },
] satisfies RouteRecordRaw[]
