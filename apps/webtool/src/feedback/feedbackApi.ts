/*
 * Sends reports to the feedback service and reads what it knows of a user. Replies and failed
 * requests go through two hooks that look for a refusal in the body by the same rules, show it as
 * a toast and throw it; other failures are left to the shell's own interceptor. Callers get the
 * body itself.
 */
import { type AxiosInstance, type AxiosResponse, isAxiosError } from 'axios'
import { createToolsHttpClient } from '../shell/http/defHttp'
import { hooks } from '../shell/http/hooks'
import { ReplyState, type RequestOptions } from '../shell/http/types'
import { useI18n } from '../shell/locale/LocalI18n'
import { showToast } from '../shell/utils/showToast'

/**
 * The device's details are required here but may be missing in `FeedbackContext`, so the caller
 * has to fill the gaps.
 */
export interface FeedbackSubmission {
  feedbackContent: string
  bizType: '2'
  /** Addresses of the attachments, joined by ",". */
  filePaths: string
  userId: string | number
  contactWay: string
  contacts: string
  versionNumber: string
  systemType: string
  firmware: string
  unitType: string
  systemVersion: string
}

export interface OldUserInfo {
  userIconPath?: string
  userName?: string
  contactWay?: string
}

/** The new system answers `code` 0 or 1; a gateway before it may refuse in the older form. */
interface FeedbackReply<Data = unknown> {
  code: number | string
  msg?: string
  state?: string
  data?: Data
}

const demoStatus = 423

/** The service stands beside the page, knows no token, and answers by rules of its own. */
const client = createToolsHttpClient({
  requestOptions: { joinPrefix: false, joinTime: false, withToken: false, isTransformResponse: false },
  hooks: { transformResponseHook, errorInterceptor },
})

export function addFeedback(submission: FeedbackSubmission): Promise<FeedbackReply> {
  return client.post({ url: '/newSystem/resource/common/addFeedback', data: { ...submission } })
}

export async function getOldUserInfo(userId: string | number): Promise<OldUserInfo | undefined> {
  const { data } = await client.get<FeedbackReply<OldUserInfo>>({ url: '/newSystem/resource/common/getOldUserInfo', params: { userId } })
  return data
}

function transformResponseHook(reply: AxiosResponse<FeedbackReply>, options: RequestOptions): FeedbackReply {
  const body = hooks.transformResponseHook(reply, options) as FeedbackReply
  const refusal = refusalOf(body)
  if (refusal !== undefined) throw tell(refusal)
  // Comes after the refusal, which may name a reason; a status such as 204 has none and gets the
  // general message.
  if (reply.status !== 200) throw tell('')
  return body
}

async function errorInterceptor(sender: AxiosInstance, error: unknown): Promise<unknown> {
  // Without a response, as when the network is down, there is no body to judge and the shared
  // interceptor takes over.
  const reply = isAxiosError<FeedbackReply>(error) ? error.response : undefined
  const refusal = reply?.status === demoStatus ? '"演示环境，仅供预览"' : refusalOf(reply?.data)
  if (refusal !== undefined) throw tell(refusal)
  return hooks.errorInterceptor(sender, error)
}

/**
 * An empty text is a refusal without a reason, `undefined` is none; callers must compare with
 * `undefined`. So `{ code: 1 }` gives "" and the general message, while `{ code: 0 }` passes. In
 * the older form the code itself is the reason.
 */
function refusalOf(body: FeedbackReply | undefined): string | undefined {
  if (body?.state === ReplyState.ERROR) return String(body.code)
  return body?.code === 1 ? body.msg ?? '' : undefined
}

/** Shows why the service refuses, as far as it says so. */
function tell(reason: string): Error {
  const message = reason || useI18n().t('axios.operationFailed')
  showToast(message, 'error')
  return new Error(message)
}
