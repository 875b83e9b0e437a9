/*
 * Puts the exercise list below /classroom-exercise and loads its page on demand.
 */
import type { AppRoute } from '../../shell/router/routeTable'

export default {
  path: '/classroom-exercise',
  name: 'ClassroomExercise',
  children: [
    { path: 'list', name: 'ClassroomExerciseList', meta: { title: '随堂练' }, component: () => import('./ClassroomExerciseList.vue') },
  ],
} satisfies AppRoute
