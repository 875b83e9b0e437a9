/*
 * Keeps the teacher's choice of apps in memory while it is edited. Adding and removing touch only
 * this list; saving sends all its ids to the server in their order. Cancelling puts back the copy
 * made when editing began, so startEdit has to come before cancelEdit.
 */
import { ref } from 'vue'
import { addOrEditUserApply, type AppRecord, getUserApplyList } from '../apps/appApi'
import { runForTeacher } from '../shell/http/runForTeacher'
import { useI18n } from '../shell/locale/LocaleManager'
import { useToast } from '../ui/useToast'

const mostApps = 6

const warn = (key: string) => useToast().warning(useI18n().t(`workbench.allApp.${key}`))

/** The apps that the workbench shows, in the order in which the teacher has added them. */
export function useMainApps() {
  const mainApps = ref<AppRecord[]>([])
  const isEditMode = ref(false)
  let before: AppRecord[] = []

  async function load(): Promise<void> {
    mainApps.value = (await getUserApplyList()).data ?? []
  }

  function startEdit(): void {
    // A copy, because add pushes into the current array; with a mere reference, cancelling would
    // keep the added apps.
    before = [...mainApps.value]
    isEditMode.value = true
  }

  function cancelEdit(): void {
    mainApps.value = before
    isEditMode.value = false
  }

  /** Answers whether the new choice stands. */
  async function save(): Promise<boolean> {
    // add stops at six, but a loaded list may be longer: seven are refused here, and editing goes
    // on.
    if (mainApps.value.length > mostApps) {
      warn('maxApp')
      return false
    }
    if (!await runForTeacher('save the main apps', () => addOrEditUserApply(mainApps.value.map(({ id }) => id)))) return false
    isEditMode.value = false
    useToast().success(useI18n().t('workbench.allApp.saveSuccess'))
    return true
  }

  function add(app: AppRecord): void {
    if (mainApps.value.length >= mostApps) warn('maxApp')
    else if (mainApps.value.some(({ id }) => id === app.id)) warn('appAlreadyAdded')
    else mainApps.value.push({ ...app })
  }

  function remove({ id }: AppRecord): void {
    mainApps.value = mainApps.value.filter((app) => app.id !== id)
  }

  return { mainApps, isEditMode, load, startEdit, cancelEdit, save, add, remove }
}
