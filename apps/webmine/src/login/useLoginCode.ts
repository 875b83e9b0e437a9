import { logFailure } from '@teaching/failure-log'
import { ref } from 'vue'
import { decryptAes } from '../shell/http/ciphers'
import { getAccountLoginCode } from '../shell/services/signIn/whiteWare'

/** The code that the server wants back with a password. A failed request leaves the last one standing. */
export function useLoginCode() {
  const renderCode = ref('')

  async function refresh(): Promise<void> {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
    try {
      const { data } = await getAccountLoginCode()
      if (data) renderCode.value = decryptAes(data.content, data.vIpAra)
    } catch (error) {
      logFailure('fetch a sign-in code', error)
    }
  }

  return { renderCode, refresh }
}
