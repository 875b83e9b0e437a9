import { shallowRef } from 'vue'
import { exerciseApi } from '../exerciseApi'
import type { ClassEntry } from '../records'

/** The teacher's classes. They stay as they were when the service fails. */
export function useClasses() {
  const classes = shallowRef<ClassEntry[]>([])
  async function loadClasses(): Promise<void> {
    classes.value = await exerciseApi.classNameList().catch(() => classes.value)
  }
  return { classes, loadClasses }
}
