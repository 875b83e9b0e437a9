import { computed, type ShallowRef, shallowRef } from 'vue'

/** The ticked rows of a list, by their ids. */
export function useSelection<Row extends { id: number | string }>(resources: ShallowRef<Row[]>) {
  const checkedList = shallowRef<string[]>([])
  /** Ticked by itself, not by the teacher. */
  let newId = ''
  const checkedResources = computed(() => {
    const checked = new Set(checkedList.value)
    return resources.value.filter(({ id }) => checked.has(String(id)))
  })

  return {
    checkedList,
    checkedResources,
    /** Ticks a new folder, until the teacher ticks what shall go there. */
    selectNew(id: string): void {
      newId = id
      checkedList.value = [id]
    },
    /** Ticks or unticks a row, or makes it the only one. */
    selectResource({ id }: Row, isAlone: boolean): void {
      const key = String(id)
      if (key !== newId && checkedList.value.join() === newId) checkedList.value = []
      newId = ''
      const others = checkedList.value.filter((other) => other !== key)
      const isChecked = others.length < checkedList.value.length
      if (isAlone) checkedList.value = [key]
      else checkedList.value = isChecked ? others : [...others, key]
    },
    selectAll(): void {
      const isAllChecked = checkedList.value.length === resources.value.length
      checkedList.value = isAllChecked ? [] : resources.value.map(({ id }) => String(id))
    },
  }
}
