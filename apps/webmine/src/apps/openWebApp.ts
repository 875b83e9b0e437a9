import { callHost, currentEnv } from '../shell/host/callHost'
import { runForTeacher } from '../shell/http/runForTeacher'
import { useI18n } from '../shell/locale/LocaleManager'
import { useUserInfoStore } from '../shell/session/userInfoStore'
import { settings } from '../shell/settings'
import { isSecondPress } from '../shell/utils/isSecondPress'
import { useToast } from '../ui/useToast'
import { type AppRecord, verifyJobRole } from './appApi'

/** Opens a web app in the host, or in a tab of a plain browser: one, also for a double press. */
export async function openWebApp(app: AppRecord): Promise<void> {
  if (isSecondPress(app.id)) return
  const isPartner = settings.signsInToPartner && isPartnerApp(app)
  await runForTeacher('open a web app', () => (isPartner ? partnerAppLaunch(app) : view(app.id, app.skipPath)))
}

const harmfulSchemes = ['javascript:', 'vbscript:', 'data:', 'blob:', 'file:']

async function view(appId: string, address: string): Promise<void> {
  // Colleagues recommend websites of their own: what looks like one could run in the host's window, or open its disk.
  if (URL.canParse(address, location.href) && harmfulSchemes.includes(new URL(address, location.href).protocol)) throw new Error('Not the address of a website')
  if (currentEnv()) await callHost('viewApp', appId, address)
  else if (/^https?:/.test(address)) window.open(address, '_blank', 'noopener')
}

/** Teachers add websites of their own to the catalogue, so the words alone prove nothing. */
function isPartnerApp({ skipPath }: AppRecord): boolean {
  const { partnerOrigins } = settings
  return skipPath.includes('brontavi') && skipPath.includes('loginforvelmologin')
    && (!partnerOrigins.length || (URL.canParse(skipPath) && partnerOrigins.includes(new URL(skipPath).origin)))
}

/** The partner signs in whoever comes with the platform's token, and takes no escaped values. */
async function partnerAppLaunch({ id, skipPath }: AppRecord): Promise<void> {
  const { userInfo, token, schoolId } = useUserInfoStore()
  if (!userInfo?.userId || !token || !(await verifyJobRole()).data) {
    useToast().warning(useI18n().t('workbench.allApp.noJobPermission'))
    return
  }
  await view(id, `${skipPath}?accountNumber=${userInfo.newUserId}&secretKey=${token}&schoolId=${schoolId}`)
}
