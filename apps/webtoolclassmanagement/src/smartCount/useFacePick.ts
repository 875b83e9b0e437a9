import { onScopeDispose, ref } from 'vue'

const stepMs = 300
const lastStep = 10

/** Lights the boxes of the faces one after the other, then lets chance choose one. */
export function useFacePick() {
  const lit = ref<number | 'all' | 'none'>('all')
  let timer: ReturnType<typeof setInterval> | undefined
  onScopeDispose(() => clearInterval(timer))

  function pick(faceNum: number): void {
    clearInterval(timer)
    lit.value = 'none'
    let step = 0
    let cursor = faceNum - 1
    timer = setInterval(() => {
      step++
      if (step < lastStep) {
        lit.value = cursor
        cursor = cursor === 0 ? faceNum - 1 : cursor - 1
      } else {
        lit.value = Math.floor(Math.random() * faceNum)
        clearInterval(timer)
      }
    }, stepMs)
  }

  function showAll(): void {
    clearInterval(timer)
    lit.value = 'all'
  }

  return { lit, pick, showAll }
}
