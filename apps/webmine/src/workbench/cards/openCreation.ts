import { openFolder, openQuestionReview, openTeachPlanEditor } from '../../companionApps/openCompanionApp'
import { openFileOrWarn } from '../../resources/files/openFileOrWarn'
import { isFolder } from '../../resources/ResourceRecord'
import { useI18n } from '../../shell/locale/LocaleManager'
import { ResourceType } from '../../shell/services/resourceTypes'
import { isSecondPress } from '../../shell/utils/isSecondPress'
import { useToast } from '../../ui/useToast'
import type { NewestResource } from '../scheduleApi'

/** Opens a resource where it can be worked on: plans and exercises in apps of their own, files in the host. */
export function openCreation(resource: NewestResource): void {
  const { id, resourceType, filePath } = resource
  if (isFolder(resource)) openFolder({ id })
  else if (resourceType === ResourceType.TEACHING_PLAN) void openTeachPlanEditor({ id }, {})
  else if (resourceType === ResourceType.COURSE_EXERCISE) void openQuestionReview({ id })
  else if (!filePath) useToast().warning('文件已损坏，请重新上传')
  else if (!isSecondPress(filePath)) openFileOrWarn(resource, useI18n().t('common.tip.qlmfNotSupported'))
}
