import { isFolder, type ResourceRecord } from '../ResourceRecord'
import { useI18n } from '../../shell/locale/LocaleManager'

/** Names what the teacher has chosen to delete: a single file by its name, anything else by numbers. */
export function deletionQuestion(chosen: ResourceRecord[], affected = chosen): string {
  const { t } = useI18n('resource.recycleBin.forceDeleteFileModal')
  const [only] = chosen
  if (chosen.length === 1 && !isFolder(only!)) return t('deleteFileName', { deleteFileName: only!.resourceName })
  const deleteFolderNum = affected.filter(isFolder).length
  const deleteFileNum = affected.length - deleteFolderNum
  if (!deleteFileNum) return t('deleteFolderNum', { deleteFolderNum })
  return deleteFolderNum ? t('deleteFileNumAndFolderNum', { deleteFileNum, deleteFolderNum }) : t('deleteFileNum', { deleteFileNum })
}
