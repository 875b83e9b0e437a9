import { findHostKind, hostAnswerLimitMs } from '@teaching/host'
import { inTime } from '@teaching/in-time'
import { keepSession } from '@teaching/session'
import { type AxiosResponse, create, type InternalAxiosRequestConfig } from 'axios'
import { ElMessage } from 'element-plus'
import { type ClassSession, dropSession, heldSession, holdToken, holdUser, readStoredToken, type SessionUser, teacherOf } from './heldSession'
import { askToken, reportExpiredSession } from './host'
import { LocalI18n } from './locale/LocalI18n'
import { router } from './router'
import { settings } from './settings'

/** How the class service answers. `state` is "1" on success; `code` is a text for the teacher, whatever the outcome. */
export interface ClassServiceResult<Data = unknown> {
  state: string | number
  code: string
  data?: Data
}

/** The one client for the class service. It tells of requests without an answer and of an ended session. */
export const http = create({ baseURL: settings.classService, timeout: 13_000 })

/** A request on its way. */
interface SentRequest extends InternalAxiosRequestConfig {
  session?: ClassSession
  /** A second refusal counts. */
  isRepeated?: boolean
}

const sessionUserPath = '/cloudClass/web/whiteWare/getSessionUserByToken'

const session = keepSession<ClassSession>({
  held: heldSession,
  ask: askForSession,
  take({ token, user, teacher }) {
    const isOther = teacher !== (heldSession().teacher ?? teacher)
    holdToken(token)
    holdUser(user)
    // The next teacher has other classes, and nothing of this one's may stay.
    if (isOther) location.reload()
  },
  end({ token, user, teacher }) {
    dropSession()
    // Opened while nobody is signed in, the page lets the host bring up its sign-in. Where only the teacher of a session
    // is left, its end has been told.
    if (token || user || !teacher) reportExpiredSession()
  },
})

const notice = { duration: 3000, offset: 100 }
const toldResults = new WeakSet<object>()

http.interceptors.request.use((request: SentRequest) => {
  if (!settings.classService) throw new Error('The build lacks the address of the class service')
  const { locale } = LocalI18n.getInstance().localeSetting
  // Who asks whose a token is names it.
  if (!request.headers.has('token')) {
    request.session = { ...heldSession() }
    if (request.session.token) request.headers.set('token', request.session.token)
  }
  if (locale) request.headers.set('Accept-Language', locale)
  return request
})

http.interceptors.response.use(
  async (response) => {
    const request: SentRequest = response.config
    if (!request.session || !hasExpired(response)) return response
    if (await session.renew(request.session) && !request.isRepeated) {
      request.headers.delete('token')
      return http.request({ ...request, isRepeated: true } as SentRequest)
    }
    toldResults.add(response.data as object)
    ElMessage.error({ message: (response.data as ClassServiceResult).code, ...notice })
    return response
  },
  (error: unknown) => {
    tellNoAnswer(error)
    throw error
  },
)

export async function get<Data>(path: string, params?: object): Promise<ClassServiceResult<Data>> {
  return readResult(await http.get(path, { params }))
}

export async function post<Data>(path: string, body?: object, params?: object): Promise<ClassServiceResult<Data>> {
  return readResult(await http.post(path, body, { params }))
}

export function hasSucceeded({ state }: ClassServiceResult): boolean {
  return String(state) === '1'
}

/** Shows why the service refused, unless the client has told it already. */
export function warnOfRefusal(result: ClassServiceResult): void {
  if (!toldResults.has(result)) ElMessage.warning(result.code)
}

/** Any other success status brings no result, so callers get the whole reply, which has no state "1". */
function readResult<Data>(response: AxiosResponse): ClassServiceResult<Data> {
  return response.status === 200 ? response.data : response as unknown as ClassServiceResult<Data>
}

function hasExpired({ headers, data }: AxiosResponse): boolean {
  return headers.sessionstatus === 'timeout' || String((data as ClassServiceResult | null)?.state) === '106'
}

export function getSessionUserByToken(token?: string): Promise<ClassServiceResult<{ sessionUser: SessionUser }>> {
  return http.get(sessionUserPath, { headers: token ? { token } : {} }).then(readResult<{ sessionUser: SessionUser }>)
}

export function followHostSession(): void {
  session.hear(heldSession().token)
  session.followInUse(() => Boolean(findHostKind()))
}

/** What the host has now, or what others have left in the page's storage. */
async function askForSession(): Promise<ClassSession | undefined> {
  const answer = await inTime(askToken(), hostAnswerLimitMs)
  const token = answer || readStoredToken()
  // A silent host may well have a session, or be about to leave it in the storage.
  if (findHostKind() && answer === undefined && !token && !heldSession().token) return undefined
  if (!token || token === heldSession().token) return { token }
  const { state, data } = await getSessionUserByToken(token)
  return String(state) === '1' && data ? { token, user: data.sessionUser, teacher: teacherOf(data.sessionUser) } : { token: '' }
}

export function tellNoAnswer(error?: unknown): void {
  const isTimeout = error instanceof Error && error.message.includes('timeout')
  // The head count explains its time-outs itself.
  const isExplained = router.currentRoute.value.path === '/tovin/classManagement/smartCount'
  const { t } = LocalI18n.getInstance().useI18n()
  const message = t(isTimeout && !isExplained ? 'classManage.common.requestTimeout' : 'classManage.common.requestFail')
  ElMessage.info({ message, ...notice })
}
