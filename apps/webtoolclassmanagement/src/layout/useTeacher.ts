import { findHostKind, HostKind } from '@teaching/host'
import { logFailure } from '@teaching/failure-log'
import { ElMessage } from 'element-plus'
import { onBeforeUnmount, onMounted, ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { forgetTeacher, heldSession, type SessionUser } from '../shell/heldSession'
import { closeWindow, openQtCore } from '../shell/host'
import { hasSucceeded, warnOfRefusal } from '../shell/http'
import type { NoClassReason } from './noClassReason'
import { findSchoolInfo, type School } from './services'
import { refreshSessionUser, whiteLogin } from './signIn'

/** The Windows host needs a moment to put the token into the page's storage. */
const windowsTokenMs = 800
const closingMs = 1000
const lookMs = 500

interface TeacherEvents {
  /** Follows the sign-in, but not on Windows. */
  setLoading(isLoading: boolean): void
  tellNoClass(reason: NoClassReason): void
}

/** Signs the teacher in from the host's token and loads the schools. */
export function useTeacher({ setLoading, tellNoClass }: TeacherEvents) {
  const { t } = useI18n()
  const userInfo = ref<SessionUser | null>(null)
  const schoolLists = ref<School[]>([])
  let timer: ReturnType<typeof setTimeout> | undefined
  let isGone = false
  onBeforeUnmount(() => {
    isGone = true
    clearTimeout(timer)
  })

  onMounted(() => {
    openQtCore().catch((error: unknown) => logFailure('open the Qt channel', error))
    void start()
  })

  async function start(): Promise<void> {
    if (findHostKind() === HostKind.Windows) {
      timer = setTimeout(async () => {
        await refreshSessionUser()
        await showTeacher()
      }, windowsTokenMs)
      return
    }
    setLoading(true)
    try {
      await whiteLogin()
      await showTeacher()
    } finally {
      // Otherwise the picker chooses a class, whose students take over the loading state.
      if (!schoolLists.value.length) setLoading(false)
    }
  }

  async function showTeacher(): Promise<void> {
    const { token, user } = heldSession()
    if (!user) return token ? tellNoClass('failed') : awaitSignIn()
    schoolLists.value = await getSchoolList()
    userInfo.value = heldSession().user ?? null
  }

  /** A host may take longer to put the token into the page's storage, or the teacher signs in only now. */
  function awaitSignIn(): void {
    if (isGone) return
    tellNoClass('signedOut')
    forgetTeacher()
    timer = setTimeout(function look() {
      if (heldSession().token) void start()
      else timer = setTimeout(look, lookMs)
    }, lookMs)
  }

  async function getSchoolList(): Promise<School[]> {
    try {
      const result = await findSchoolInfo()
      if (!hasSucceeded(result)) warnOfRefusal(result)
      else if (result.data?.length) return result.data
      else return tellNoSchool()
    } catch (error) {
      logFailure('load the schools', error)
    }
    tellNoClass('failed')
    return []
  }

  function tellNoSchool(): School[] {
    tellNoClass('noSchool')
    ElMessage.warning(t('classManage.classStudent.notJoinSchoolTips'))
    timer = setTimeout(closeWindow, closingMs)
    return []
  }

  return { userInfo, schoolLists }
}
