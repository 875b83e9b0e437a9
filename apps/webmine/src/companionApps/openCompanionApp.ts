import { WebServerType } from '@teaching/host'
import { eventBus } from '../shell/eventBus'
import { currentEnv } from '../shell/host/callHost'
import { openNewPage, openTab } from '../shell/host/openPages'
import { WebviewEnv } from '../shell/host/webviewStore'
import { runForTeacher } from '../shell/http/runForTeacher'
import { useI18n } from '../shell/locale/LocaleManager'
import { useUserInfoStore } from '../shell/session/userInfoStore'
import { settings } from '../shell/settings'
import { isSecondPress } from '../shell/utils/isSecondPress'
import { useToast } from '../ui/useToast'
import { getWebServerUrl, openVideoRecord as recordVideo } from './hostCalls'

/** Other web apps of the platform, in which resources are made and looked at. */

/** Where a new resource belongs. */
export interface UploadParams {
  courseId?: number | string
  chapterId?: number | string
  parentId?: number | string
}

interface OpenedResource {
  id: number | string
  resourceId?: number | string
}

const hostWithWindows = () => [WebviewEnv.Windows, WebviewEnv.QT].includes(currentEnv()!)

/**
 * Opens a window of the host's, or a tab in a plain browser; a double press opens one. The Android host has no
 * windows for these apps.
 */
async function open(address: string, fullScreen: 0 | 1): Promise<void> {
  // A host doesn't know which page a relative address starts from.
  const { href } = new URL(address, location.href)
  if (isSecondPress(href)) return
  if (!currentEnv()) openTab(href)
  else if (hostWithWindows()) await runForTeacher('open a companion app', () => openNewPage(href, fullScreen))
  else refuse()
}

function refuse(): void {
  useToast().warning(useI18n().t('common.tip.notOnThisDevice'))
}

/** Opens a page of an app that not every deployment has. */
async function openIn(base: string, route: string): Promise<void> {
  if (base) await open(base + route, 1)
  else refuse()
}

/** Up to and with the "#" behind which the app's routes begin. */
async function baseOf(server: WebServerType, setting: string): Promise<string> {
  const address = await getWebServerUrl(server)
  return address ? `${address}#` : setting
}

/**
 * Opens the lesson app in a window of the host's. Elsewhere nobody would tell it who the teacher is: there the
 * teacher space has pages of its own for it.
 */
async function openLessonApp(route: string, page: { name: string; query: Record<string, string> }): Promise<void> {
  const base = hostWithWindows() && await baseOf(WebServerType.PREPARED_INSTRUCTION, settings.lessonAppUrl)
  if (base) await open(base + route, 1)
  else eventBus.emit('app.showPage', { ...page, isApart: !currentEnv() })
}

const idOf = (resource: OpenedResource) => String('resourceId' in resource ? resource.resourceId : resource.id)

/** The apps want texts, and no folder where the course itself is meant. */
function normalise(params: UploadParams): Required<UploadParams> {
  const [courseId, chapterId, parentId] = [params.courseId, params.chapterId, params.parentId].map((id) => String(id ?? ''))
  return { courseId: courseId!, chapterId: chapterId!, parentId: parentId === courseId ? '' : parentId! }
}

export function openCoursewareCreate({ courseId, chapterId, parentId }: UploadParams): Promise<void> {
  const query = Object.entries({ courseId, chapterId, parentId }).map(([key, value]) => (value ? `${key}=${value}&` : '')).join('')
  return open(`${location.origin}/workbench/index.html#/courseware/create?${query}`, 0)
}

export function openTeachPlanTemplate({ parentId = '' }: UploadParams): Promise<void> {
  return openLessonApp(`/teachingPlanTemplate?parentId=${parentId}`, { name: 'TeachPlanCreate', query: { parentId: String(parentId) } })
}

export function openTeachPlanEditor(resource: OpenedResource, { parentId = '' }: UploadParams): Promise<void> {
  const id = idOf(resource)
  const userId = String(useUserInfoStore().userInfo?.userId ?? '')
  return openLessonApp(`/editor?id=${id}&userId=${userId}&parentId=${parentId}`, { name: 'TeachPlanEdit', query: { id, userId } })
}

/** Shows a folder among the teacher's files: beside the open page where the host has windows. */
export function openFolder({ id }: { id: number | string }): void {
  const isApart = !currentEnv() || hostWithWindows()
  eventBus.emit('app.showPage', { name: 'ResourceCenterPersonalCloudSpace', query: { parentId: String(id) }, isApart })
}

export async function openResourceDetail(params: object): Promise<void> {
  const base = await baseOf(WebServerType.RESOURCE_REPLACEMENT, settings.resourceSiteUrl)
  const request = { mark: 'resourceDetail', path: '/cloudResource/resource/detail', pathParams: JSON.stringify(params) }
  await openIn(base, `/redirectByCloudWebview?data=${encodeURIComponent(JSON.stringify(request))}`)
}

export function openQuestionReview(resource: OpenedResource): Promise<void> {
  return openIn(settings.exerciseAppOrigin, `/question-review/${idOf(resource)}`)
}

export function openAiAssistant(): Promise<void> {
  return open(settings.aiAssistantUrl, 0)
}

/** The host's recorder signs in by itself with what it gets here. */
export async function openVideoRecord(params: UploadParams): Promise<void> {
  const session = useUserInfoStore()
  const userData = {
    schoolId: session.schoolId,
    token: session.token,
    oldSystemToken: session.oldSystemToken,
    userId: session.userInfo?.userId,
  }
  await runForTeacher('record a video', () => recordVideo(JSON.stringify({ userData, uploadParams: normalise(params) })))
}
