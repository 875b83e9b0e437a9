import { reactive, shallowRef } from 'vue'
import { exerciseApi } from '../exerciseApi'
import type { ClassEntry } from '../records'

/** The teacher's classes. They stay as they were when the service fails. */
export function useClasses() {
  const list = shallowRef<ClassEntry[]>([])

  async function load(): Promise<void> {
    list.value = await exerciseApi.classNameList().catch(() => list.value)
  }

  async function add(name: string): Promise<void> {
    await exerciseApi.addClassName(name)
    void load()
  }

  return reactive({ list, load, add })
}

export type Classes = ReturnType<typeof useClasses>
