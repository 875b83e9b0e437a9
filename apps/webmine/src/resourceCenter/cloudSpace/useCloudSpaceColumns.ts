/*
 * Builds the columns of the personal cloud space from the common file columns, two of them
 * adapted, and appends a usage count.
 */
import { computed } from 'vue'
import { transformFileSize } from '../../resources/files/formatSize'
import { type ResourceListColumn, useFileColumns } from '../../resources/list/fileColumns'
import { sortOptionsOf } from '../../resources/list/SortOption'
import { isFolder } from '../../resources/ResourceRecord'
import type { PersonalResource } from './personalResource'

export function useCloudSpaceColumns() {
  // A folder shows "-" for its size, and so does a file whose size is formatted to an empty text.
  const columns = useFileColumns(() => ({
    // Its cells hold the buttons of the row as well.
    updateTime: { name: '更新时间', width: 'clamp(176px, 18.5vw, 236px)', sortOptions: sortOptionsOf('a.updateTime', '按照更新时间升序', '按照更新时间降序') },
    fileSize: { name: '大小', text: (file) => (!isFolder(file) && transformFileSize(file.fileSize)) || '-' },
  }))
  // `??` keeps a count of 0 visible as "0"; only a missing count leaves the cell empty.
  return computed((): ResourceListColumn<PersonalResource>[] => [
    ...columns.value,
    { key: 'quoteNum', name: '使用次数', width: '72px', text: ({ quoteNum }) => String(quoteNum ?? '') },
  ])
}
