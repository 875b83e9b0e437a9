/** Courses and grades travel as ids: their places in these lists. */
const courses = ['语文', '数学', '英语', '科学', '音乐', '美术', '体育', '道德与法治']
const grades = ['一年级', '二年级', '三年级', '四年级', '五年级', '六年级', '七年级', '八年级', '九年级']

const idIn = (names: string[], name = ''): string => (names.includes(name) ? String(names.indexOf(name) + 1) : '')

export const courseIdOf = (name?: string) => idIn(courses, name)
export const gradeIdOf = (name?: string) => idIn(grades, name)
