import type { CascaderOption } from 'element-plus'
import type { Clazz, Grade, School } from './services'

interface PickerNode extends CascaderOption {
  /**
   * The kit finds nodes by value alone, whatever their level, and ids of schools, grades and classes may be
   * equal. So a value says what it names.
   */
  value: string
  label: string
  leaf: boolean
}

export type SchoolNode = PickerNode & { schoolInfo: School }
export type GradeNode = PickerNode & { gradeInfo: Grade }
export type ClassNode = PickerNode & { classInfo: Clazz }

export function schoolNode(schoolInfo: School): SchoolNode {
  return { value: `school ${schoolInfo.schoolId}`, label: schoolInfo.schoolName, leaf: false, schoolInfo }
}

export function gradeNode(gradeInfo: Grade): GradeNode {
  return { value: `grade ${gradeInfo.gradeId}`, label: gradeInfo.gradeName, leaf: !gradeInfo.classes?.length, gradeInfo }
}

export function classNode(classInfo: Clazz): ClassNode {
  return { value: `class ${classInfo.clazzId}`, label: classInfo.clazzName, leaf: true, classInfo }
}
