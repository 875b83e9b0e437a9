import type { RouteRecordRaw } from 'vue-router'

async function loadScreen() {
  const screen = await import('./PeriodicTable.vue')
  // Without its font the page would first search the system's fonts for every single name.
  await document.fonts.load('1em PeriodicTable', '氢').catch(() => undefined)
  return screen
}

export default [
  { path: '/periodicTable', component: loadScreen },
] satisfies RouteRecordRaw[]
