/** The page shows how homework will look; no service stands behind it yet. */

export interface HomeworkRow {
  id: string
  fileName: string
  /**
   * Only the second sample fills `edition`, `chapter` and `intro`, so a view has to manage without
   * them.
   */
  edition?: string
  chapter?: string
  intro?: string
  type: 'common' | 'error' | 'personal'
  endTime: string
  class: string
  finishProgress: number
}

export const homework: HomeworkRow[] = [
  { id: '1', fileName: '《燕子》课后练习', type: 'common', endTime: '1天后', class: '三年级1班', finishProgress: 30 },
  { id: '2', fileName: '第二单元错题', edition: '部编版', chapter: '三年级上册', intro: '铺满金色巴掌的水泥道', type: 'error', endTime: '2天后', class: '多个班级', finishProgress: 30 },
  { id: '3', fileName: '阅读小卡片', type: 'personal', endTime: '3天后', class: '三年级2班', finishProgress: 40 },
]

/**
 * Values are text counted from 1: 语文 gets '1' and 地理 gets '5'.
 */
export const subjects = ['语文', '数学', '英语', '生物', '地理'].map((label, index) => ({ value: String(index + 1), label }))

export interface PickerEntry {
  id: string
  type: 'folder' | 'file'
  name: string
  children?: PickerEntry[]
}

/**
 * Has to stand before `pickerEntries`, which calls it while the module loads.
 */
const file = (id: string, name: string): PickerEntry => ({ id, type: 'file', name })
/**
 * Names repeat on purpose of the list's length, so only the ids tell entries apart: letters inside
 * the folder, '1' to '8' beside it.
 */
export const pickerEntries: PickerEntry[] = [
  { id: 'folder', type: 'folder', name: '第二单元', children: [file('a', '生字卡'), file('b', '课文朗读'), file('c', '练习')] },
  ...['课堂练习', '课堂练习', '课堂练习', '听写', '听写', '阅读单', '家长通知', '期中复习'].map((name, index) => file(String(index + 1), name)),
]

/**
 * A class's value is built from its grade's: the second class of 三年级 gets 3 * 10 + 2 = 32. That
 * keeps values unique across both levels here; an eleventh class in the first grade would get 21,
 * which belongs to the second.
 */
export const classTree = ['一年级', '二年级', '三年级', '四年级'].map((label, index) => ({
  value: index + 1,
  label,
  children: [1, 2].map((each) => ({ value: (index + 1) * 10 + each, label: `${label}${each}班` })),
}))

/**
 * The deadline and the sizes are finished display texts, not values to calculate with.
 */
export const homeworkInfo = {
  title: '《燕子》课后练习',
  deadline: '8月29日 周二 16:50',
  progress: 50,
  subject: '语文',
  class: '三年级1班',
  description: '读三遍课文，完成练习。',
  papers: [{ name: '第一课练习' }, { name: '第二课练习' }],
  attachments: [{ name: '朗读示范', size: '2MB' }, { name: '生字表', size: '120KB' }],
}
