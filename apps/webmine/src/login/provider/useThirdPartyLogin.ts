import { ref } from 'vue'
import { googleLogin, openWhenKnown } from '../../shell/host/openPages'
import { runForTeacher } from '../../shell/http/runForTeacher'
import { readRedirectUrl } from '../../shell/services/readRedirectUrl'
import { getUniLoginAuthorizationCode } from '../../shell/services/signIn/provider'

const microsoft = '4'

/** Opens a provider's page, in a window of the host or in a tab. It leads on to the landing page, which signs in. */
export function useThirdPartyLogin() {
  /** Of both buttons of a page. */
  const loadingThirdParty = ref(false)

  async function start(bizType?: string): Promise<void> {
    if (loadingThirdParty.value) return
    loadingThirdParty.value = true
    await runForTeacher('open the page of a provider', () =>
      openWhenKnown(async () => readRedirectUrl((await getUniLoginAuthorizationCode(bizType)).data), googleLogin))
    loadingThirdParty.value = false
  }

  return {
    loadingThirdParty,
    loginWithGoogle: () => start(),
    loginWithMicrosoft: () => start(microsoft),
  }
}
