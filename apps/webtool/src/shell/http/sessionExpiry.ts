import { firstText } from '../host'
import { askHost } from '../host/askHost'
import { hostGlobal, type RawHost, WebviewGlobal } from '../host/rawHost'
import { tellHost } from '../host/tellHost'
import { tellContainer } from '../surroundings'

/** After an expired reply to one of these, or to a path below it, the Windows host signs out altogether. */
const loginExitPaths = [
  '/cloudClass/class/resource/getDictDataConfigTree',
  '/cloudClass/class/resource/getChapterList',
  '/cloudClass/class/resource/page',
  '/cloudClass/class/resource/getResourcePreviews',
  '/cloudClass/class/resource/addResource',
  '/cloudClass/class/resource/downloadResource',
  '/cloudClass/class/resource/getThematicEducationDict',
  '/cloudClass/class/resource/getResourceVideoDtoList',
  '/cloudClass/class/resource/getCourseResourceList',
  '/cloudClass/resource/addOrEditTeachingPlan',
  '/cloudClass/teachingTool/workbench/fileUploadCheck',
  '/cloudClass/resource/shareResource',
  '/cloudClass/resource/addWhiteBoardShareResources',
  '/cloudClass/resource/page',
]
const exitDelayMs = 1000
const action = 'tell the host of the expired session'

/** Tells the host that the session of a refused request has ended. Where none has an ear for it, the teacher space asks the teacher. */
export function tellHostOfExpiry(token: string, path = ''): void {
  const windowsHost = hostGlobal(WebviewGlobal.Window)
  if (windowsHost && loginExitPaths.some((exit) => path === exit || path.startsWith(`${exit}/`))) {
    setTimeout(() => void signOut(windowsHost, token), exitDelayMs)
  }
  if (windowsHost) void tellHost(action, () => windowsHost.LoginFailure('1'))
  else if (hostGlobal(WebviewGlobal.Android)) void tellHost(action, (host) => host.loginFailure('1'))
  else tellContainer({ endedSession: token })
}

/** Unless somebody has signed in meanwhile. */
async function signOut(windowsHost: RawHost, endedToken: string): Promise<void> {
  const token = firstText(await askHost((host) => host.getToken(1)))
  if (!token || token === endedToken) windowsHost.OnExitLogin?.()
}
