import { logFailure } from '@teaching/failure-log'
import { currentEnv } from '../shell/host/callHost'
import { useI18n } from '../shell/locale/LocaleManager'
import { useUserInfoStore } from '../shell/session/userInfoStore'
import { settings } from '../shell/settings'
import { isSecondPress } from '../shell/utils/isSecondPress'
import { useToast } from '../ui/useToast'
import { type AppRecord, verifyJobRole } from './appApi'
import { viewApp } from './hostApps'

/** Opens a web app in the host, or in a tab of a plain browser: one, also for a double press. */
export async function openWebApp(app: AppRecord): Promise<void> {
  if (isSecondPress(app.id)) return
  if (settings.signsInToPartner && isPartnerApp(app)) await partnerAppLaunch(app)
  else await view(app.id, app.skipPath)
}

async function view(appId: string, address: string): Promise<void> {
  if (currentEnv()) await viewApp(appId, address)
  else if (/^https?:/.test(address)) window.open(address, '_blank', 'noopener')
}

function isPartnerApp({ skipPath }: AppRecord): boolean {
  return skipPath.includes('brontavi') && skipPath.includes('loginforvelmologin')
}

/** The partner signs in whoever comes with the platform's token, and takes no escaped values. */
async function partnerAppLaunch({ id, skipPath }: AppRecord): Promise<void> {
  const { userInfo, token, schoolId } = useUserInfoStore()
  if (!userInfo?.userId || !token || !await holdsJobRole()) {
    useToast().warning(useI18n().t('workbench.allApp.noJobPermission'))
    return
  }
  await view(id, `${skipPath}?accountNumber=${userInfo.newUserId}&secretKey=${token}&schoolId=${schoolId}`)
}

async function holdsJobRole(): Promise<boolean> {
  try {
    return Boolean((await verifyJobRole()).data)
  } catch (error) {
    logFailure('check the role for homework', error)
    return false
  }
}
