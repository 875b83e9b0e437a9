import { inTime } from '@teaching/in-time'
import { painted } from '@teaching/painted'
import type { Component } from 'vue'
import { loadQuietly } from './loadLater'

const patienceMs = 1000

/**
 * Parts of a screen that load once the teacher sees what the screen is for, or when that takes long:
 * `const Filters = loadAfter(firstList, () => import('./Filters.vue'))`
 */
export function loadAfter<Part extends Component>(first: Promise<unknown>, load: () => Promise<{ default: Part }>): Part {
  return loadQuietly(async () => {
    await inTime(first.then(painted, painted), patienceMs)
    return load()
  })
}
