import { isWebAddress } from '@teaching/web-address'
import { ref } from 'vue'
import { googleLogin } from '../../shell/host/openPages'
import { decryptAes } from '../../shell/http/ciphers'
import { runForTeacher } from '../../shell/http/runForTeacher'
import { getUniLoginAuthorizationCode } from '../../shell/services/signIn/provider'

const microsoft = '4'

/** Opens a provider's page, in a window of the host or in a tab. It leads on to the landing page, which signs in. */
export function useThirdPartyLogin() {
  /** Of both buttons of a page. */
  const loadingThirdParty = ref(false)

  async function start(bizType?: string): Promise<void> {
    if (loadingThirdParty.value) return
    loadingThirdParty.value = true
    await runForTeacher('open the page of a provider', async () => {
      const { data } = await getUniLoginAuthorizationCode(bizType)
      const text = data && decryptAes(data.content, data.offset)
      const { redirectUrl } = JSON.parse(text || '{}') as { redirectUrl?: unknown }
      if (!isWebAddress(redirectUrl)) throw new Error('The service gave no web address')
      await googleLogin(redirectUrl)
    })
    loadingThirdParty.value = false
  }

  return {
    loadingThirdParty,
    loginWithGoogle: () => start(),
    loginWithMicrosoft: () => start(microsoft),
  }
}
