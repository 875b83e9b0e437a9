import { createMemoryHistory, type RouterHistory } from 'vue-router'

/**
 * Inside the teacher space the window's history is the teacher space's: two routers on one history both go on a step
 * back, also when the teacher space then asks and stays. This one says as much of its steps as a browser's does.
 */
export function createOwnHistory(): RouterHistory {
  const history = createMemoryHistory()
  const { push, replace } = history
  return Object.assign(history, {
    push: ((to, data) => push(to, { ...data, back: history.location })) satisfies RouterHistory['push'],
    replace: ((to, data) => replace(to, { ...history.state, ...data })) satisfies RouterHistory['replace'],
  })
}
