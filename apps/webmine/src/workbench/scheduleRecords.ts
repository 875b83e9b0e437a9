/**
 * Events and to-dos as the schedule service keeps them. Times are local: "YYYY-MM-DD HH:mm:ss", days
 * "YYYY-MM-DD". Some names mislead: an event's `warnTime` is its end, and its `endTime` the last day of
 * repetition; a to-do's `warnTime` is its reminder, and its `endTime` the deadline.
 */

export enum RepeatMode {
  NONE = '1',
  DAY = '2',
  WEEK = '3',
  MONTH = '4',
  YEAR = '5',
}

export enum ScheduleEditScope {
  CURRENT = '1',
  /** This occurrence and all that follow. */
  AFTER = '2',
}

export enum ScheduleDeleteScope {
  All = '1',
  /** Also for all that doesn't repeat. */
  CURRENT = '2',
  AFTER = '3',
}

export enum ScheduleDialogMode {
  ADD,
  ADD_AND_ECHO,
  EDIT,
  COPY,
}

interface FileRecord extends Partial<ResourceReference> {
  resourceName: string
  filePath: string
  fileSize: string
  fileSuffix: string
  coverPath: ''
}

interface ResourceReference {
  resourceId: number | string
  /** 2 for exercises, else 1. */
  bizType: number
}

export type AccessoryItem = FileRecord | ResourceReference

/** An attachment as it comes back. One that refers to a resource may have no file of its own. */
export interface StoredAccessory {
  resourceName: string
  filePath?: string | null
  fileSize?: number | string
  fileSuffix?: string | null
  resourceId?: number | string | null
  bizType?: number
}

export interface ScheduleRecord {
  id?: string
  title: string
  startTime: string
  warnTime: string
  remark: string
  editScheduleType?: ScheduleEditScope
  accessoryList: AccessoryItem[]
  /** "2" lists the event among the to-dos as well. */
  selectAgenda: '1' | '2'
  repetitionType: RepeatMode
  repetitionTime?: string
  selectDate?: string
  endTime?: string
}

export interface ScheduleDetail {
  title: string
  startTime: string
  warnTime: string
  remark?: string
  selectAgenda: number
  repetitionType: number
  repetitionTime?: number | string | null
  selectDate?: string | null
  endTime?: string | null
  accessoryList?: StoredAccessory[] | null
  authorName?: string
  authorIconPath?: string
}

export interface ScheduleDayRow {
  id: string
  title: string
  startTime: string
  warnTime: string
}

export interface TodoItem {
  matterName: string
  /** "2" is done. */
  matterState: '1' | '2'
}

export interface TodoRecord {
  id?: string
  title: string
  warnTime: string
  endTime: string
  bizType: 1
  /** One root item with its sub-items. */
  matterList: [TodoItem & { matterList: TodoItem[] }]
  accessoryList: AccessoryItem[]
}

export interface StoredTodoItem {
  matterId: number | string
  matterName: string
  /** 2 is done. */
  matterState: number
}

export interface TodoRow {
  id: string
  title: string
  warnTime?: string
  endTime?: string
  /** The root item. */
  mid: number | string
  matterList?: StoredTodoItem[]
}

export interface TodoDetail {
  warnTime?: string | null
  endTime?: string | null
  matterTreeList: (StoredTodoItem & { dtoList?: StoredTodoItem[] | null })[]
  accessoryList?: StoredAccessory[] | null
}
