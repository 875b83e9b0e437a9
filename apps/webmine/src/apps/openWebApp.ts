import { callHost, currentEnv } from '../shell/host/callHost'
import { openTab } from '../shell/host/openPages'
import { runForTeacher } from '../shell/http/runForTeacher'
import { useI18n } from '../shell/locale/LocaleManager'
import { useUserInfoStore } from '../shell/session/userInfoStore'
import { settings } from '../shell/settings'
import { isSecondPress } from '../shell/utils/isSecondPress'
import { useToast } from '../ui/useToast'
import { type AppRecord, ApplyType, verifyJobRole } from './appApi'

/** Opens a web app in the host, or in a tab of a plain browser: one, also for a double press. */
export async function openWebApp(app: AppRecord): Promise<void> {
  if (isSecondPress(app.id)) return
  const isPartner = settings.signsInToPartner && isPartnerApp(app)
  await runForTeacher('open a web app', () => (isPartner ? partnerAppLaunch(app) : view(app)))
}

const script = /^(javascript|vbscript|data|blob):/i
/** Files, network shares, and what starts a program by its own scheme. A name with a port only looks like a scheme. */
const notWebsite = /^([\\/]{2}|(?!(https?|ftps?):)[a-z][\w+.-]*:(?!\d+([/?#]|$)))/i

/** Colleagues recommend websites of their own: what looks like one could run in the host's window, or open what is on the board. */
function isHarmful({ applyType, skipPath }: AppRecord): boolean {
  // As browsers read it.
  const address = skipPath.replace(/^[\0\s]+|[\t\r\n]/g, '')
  return script.test(address) || (applyType === ApplyType.Website && notWebsite.test(address))
}

async function view(app: AppRecord, address = app.skipPath): Promise<void> {
  if (isHarmful(app)) throw new Error('Not the address of a website')
  if (currentEnv()) await callHost('viewApp', app.id, address)
  else if (/^https?:/.test(address)) openTab(address)
}

/** Teachers add websites of their own to the catalogue, so the words alone prove nothing. */
function isPartnerApp({ skipPath }: AppRecord): boolean {
  const { partnerOrigins } = settings
  return skipPath.includes('brontavi') && skipPath.includes('loginforvelmologin')
    && (!partnerOrigins.length || (URL.canParse(skipPath) && partnerOrigins.includes(new URL(skipPath).origin)))
}

/** The partner signs in whoever comes with the platform's token, and takes no escaped values. */
async function partnerAppLaunch(app: AppRecord): Promise<void> {
  const { userInfo, token, schoolId } = useUserInfoStore()
  if (!userInfo?.userId || !token || !(await verifyJobRole()).data) {
    useToast().warning(useI18n().t('workbench.allApp.noJobPermission'))
    return
  }
  await view(app, `${app.skipPath}?accountNumber=${userInfo.newUserId}&secretKey=${token}&schoolId=${schoolId}`)
}
