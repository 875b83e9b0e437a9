import { computed } from 'vue'
import { useI18n } from '../../shell/locale/LocaleManager'
import { formatSize } from '../files/formatSize'
import { isFolder, type ResourceRecord } from '../ResourceRecord'
import { dateOf } from '../resourceKinds'
import type { SortOption } from './SortOption'

/** A column of a list of files; that of their names stands before all others. */
export interface ResourceListColumn<Row = ResourceRecord> {
  key: string
  name: string
  /** A grid track. */
  width: string
  /** Without it the list fills the cell by a slot of the column's key. */
  text?: (row: Row) => string
  sortOptions?: SortOption[]
}

/** What every list of the teacher's files tells of them. Lines for fingers have no header, and end with the first. */
export const fileColumns = [
  {
    key: 'updateTime',
    name: 'cloudSpace.centerContent.velmoDrive.updateTime',
    width: 'minmax(108px, 1fr)',
    text: ({ updateTime }: ResourceRecord) => dateOf(updateTime),
  },
  {
    key: 'fileSize',
    name: 'cloudSpace.centerContent.velmoDrive.fileSize',
    width: 'minmax(64px, 96px)',
    text: (file: ResourceRecord) => (isFolder(file) || !Number(file.fileSize) ? '' : formatSize(file.fileSize)),
  },
]

/** With what a list tells in its own way, by the columns' keys. */
export function useFileColumns(own: () => Record<string, Partial<ResourceListColumn>>) {
  const { t } = useI18n()
  return computed((): ResourceListColumn[] => fileColumns.map((column) => ({ ...column, name: t(column.name), ...own()[column.key] })))
}

/** Header and rows stand in the same tracks. */
export function tracksOf(columns: ResourceListColumn<never>[]): string {
  return ['minmax(0, 3fr)', ...columns.map(({ width }) => width)].join(' ')
}
