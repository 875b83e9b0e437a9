import { ref } from 'vue'
import { showToast } from '../../shell/utils/showToast'

/** Counts the homework that was told of, so that the records list it. */
export const toldHomework = ref(0)

/** Homework exists that its teacher doesn't see: the dialog is closed, the screen has gone, or its code hasn't come. */
export function tellAssigned(): void {
  toldHomework.value += 1
  showToast('作业已布置，可在【布置记录】中分享', 'success')
}
