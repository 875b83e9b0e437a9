/*
 * Picks the message and picture for an empty class page, and follows the inputs as they change.
 */
import { computed } from 'vue'
import type { ClassPageInputs } from './classPageInputs'
import noClass from './pictures/noClass.svg'
import noStudents from './pictures/noStudents.svg'

/** Why a class page has nobody to show, if so. */
export function useEmptyInfo(inputs: Readonly<Pick<ClassPageInputs, 'getInfoData' | 'studentList'>>) {
  return computed(() => {
    // Comes first, because without a class the student list says nothing about that class.
    if (!inputs.getInfoData.clazzId) return { messageKey: 'classManage.classStudent.notClass', picture: noClass }
    if (!inputs.studentList.length) return { messageKey: 'classManage.classStudent.thisClassHasNotStudent', picture: noStudents }
    return undefined
  })
}
