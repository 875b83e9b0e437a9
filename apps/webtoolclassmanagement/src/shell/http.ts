import { type AxiosResponse, create } from 'axios'
import { ElMessage } from 'element-plus'
import { reportExpiredSession } from './host'
import { LocalI18n } from './locale/LocalI18n'
import { router } from './router'
import { settings } from './settings'
import { $util } from './util'

/** How the class service answers. `state` is "1" on success; `code` is a text for the teacher, whatever the outcome. */
export interface ClassServiceResult<Data = unknown> {
  state: string | number
  code: string
  data?: Data
}

/** The one client for the class service. It tells of requests without an answer and of an ended session. */
export const http = create({ baseURL: settings.classService, timeout: 13_000 })

const notice = { duration: 3000, offset: 100 }
const toldResults = new WeakSet<object>()

http.interceptors.request.use((request) => {
  if (!settings.classService) throw new Error('The build lacks the address of the class service')
  const token = $util.storage.get<string>('token')
  const { locale } = LocalI18n.getInstance().localeSetting
  if (token) request.headers.set('token', token)
  if (locale) request.headers.set('Accept-Language', locale)
  return request
})

http.interceptors.response.use(
  (response) => {
    if (hasExpired(response)) endSession(response.data)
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

function endSession(result: ClassServiceResult): void {
  toldResults.add(result)
  ElMessage.error({ message: result.code, ...notice })
  $util.storage.remove('loginData')
  $util.storage.remove('token')
  reportExpiredSession()
}

export function tellNoAnswer(error?: unknown): void {
  const isTimeout = error instanceof Error && error.message.includes('timeout')
  // The head count explains its time-outs itself.
  const isExplained = router.currentRoute.value.path === '/tovin/classManagement/smartCount'
  const { t } = LocalI18n.getInstance().useI18n()
  const message = t(isTimeout && !isExplained ? 'classManage.common.requestTimeout' : 'classManage.common.requestFail')
  ElMessage.info({ message, ...notice })
}
