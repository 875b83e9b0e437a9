/*
 * Builds the question asked before recycled resources are deleted for good, picking the message by
 * how many files and folders there are.
 */
import { useI18n } from '../../shell/locale/LocaleManager'
import type { RecycledResource } from './recycleApi'

/** Names what is to be deleted for good: a single file by its name, anything else by numbers. */
export function forceDeletionQuestion(resources: RecycledResource[]): string {
  const { t } = useI18n('sideMenu.recycleBin.forceDeleteFileModal')
  const [only] = resources
  // A single folder passes on and is counted below.
  if (resources.length === 1 && only!.isFolder !== 1) return t('perpetualDeleteCourseFileName', { perpetualDeleteCourseFileName: only!.resourceName })
  const perpetualDeleteCourseGroupNum = resources.filter(({ isFolder }) => isFolder === 1).length
  const perpetualDeleteCourseNum = resources.length - perpetualDeleteCourseGroupNum
  // Two folders alone are asked about as folders; three files with one folder name both numbers.
  // An empty list ends here too, with 0 folders.
  if (!perpetualDeleteCourseNum) return t('perpetualDeleteCourseGroupNum', { perpetualDeleteCourseGroupNum })
  return perpetualDeleteCourseGroupNum
    ? t('perpetualDeleteCourseNumAndGroupNum', { perpetualDeleteCourseNum, perpetualDeleteCourseGroupNum })
    : t('perpetualDeleteCourseNum', { perpetualDeleteCourseNum })
}
