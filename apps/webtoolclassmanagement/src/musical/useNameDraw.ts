/*
 * Picks a random student every 35 ms while running. `start` copies the list and sets the timer
 * going, `toggle` pauses or resumes it, and `end` also puts `action` back to its first state.
 */
import { computed, onScopeDispose, ref, watch } from 'vue'
import type { Student } from '../classPage/classPageInputs'

const drawMs = 35

/** Lets chance run through the names until the teacher stops it. There is one timer, whatever the order of the buttons. */
export function useNameDraw(inputs: { readonly studentList: Student[] }) {
  const action = ref<'start' | 'end'>('start')
  const isRunRadom = ref(true)
  const nameList = ref<Student[]>([])
  const index = ref(0)
  const nameNow = computed(() => nameList.value[index.value])
  let intervalId: ReturnType<typeof setInterval> | undefined

  // Without this the interval would go on after its component is gone.
  onScopeDispose(stop)
  watch(() => inputs.studentList, (students) => {
    nameList.value = [...students]
    if (students.length) draw()
    else end()
  })

  function draw(): void {
    // With 4 names and a random 0.6, 2.4 is floored to index 2.
    index.value = Math.floor(Math.random() * nameList.value.length)
  }

  function run(): void {
    // Clears the old interval first, or a second `start` would leave one that nothing can stop.
    clearInterval(intervalId)
    intervalId = setInterval(draw, drawMs)
    isRunRadom.value = true
  }

  function stop(): void {
    clearInterval(intervalId)
    isRunRadom.value = false
  }

  function start(): void {
    nameList.value = [...inputs.studentList]
    draw()
    run()
    action.value = 'end'
  }

  function toggle(): void {
    if (isRunRadom.value) stop()
    else run()
  }

  function end(): void {
    stop()
    action.value = 'start'
  }

  return { action, isRunRadom, nameNow, start, toggle, end }
}
