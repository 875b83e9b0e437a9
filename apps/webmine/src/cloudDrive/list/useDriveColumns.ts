/*
 * Builds the drive's columns from the shared file columns: time and size get their sort choices,
 * and a menu column closes the row. Width and texts are read through functions, so the list
 * follows when they change.
 */
import { computed } from 'vue'
import { type ResourceListColumn, useFileColumns } from '../../resources/list/fileColumns'
import { sortOptionsOf } from '../../resources/list/SortOption'
import { useI18n } from '../../shell/locale/LocaleManager'

/** A narrow drive leaves out how large its files are. */
export function useDriveColumns(isNarrow: () => boolean) {
  const { t } = useI18n()
  const text = (key: string) => t(`cloudSpace.centerContent.velmoDrive.${key}`)
  const columns = useFileColumns(() => ({
    updateTime: { sortOptions: sortOptionsOf('updateTime', text('ascendingTime'), text('descendingTime')) },
    fileSize: { sortOptions: sortOptionsOf('fileSize', text('ascendingSize'), text('descendingSize')) },
  }))
  // The menu is added after the filter, so it stays at any width.
  return computed((): ResourceListColumn[] => [
    ...columns.value.filter(({ key }) => key !== 'fileSize' || !isNarrow()),
    { key: 'menu', name: '', width: '44px' },
  ])
}
