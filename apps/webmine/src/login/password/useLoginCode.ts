import { logFailure } from '@teaching/failure-log'
import { ref } from 'vue'
import { decryptAes } from '../../shell/http/ciphers'
import { runForTeacher } from '../../shell/http/runForTeacher'
import { getAccountLoginCode } from '../../shell/services/signIn/whiteWare'

/** The code that the server wants back with a password, once. */
export function useLoginCode() {
  const renderCode = ref('')

  async function load(): Promise<void> {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
    const { data } = await getAccountLoginCode()
    if (data) renderCode.value = decryptAes(data.content, data.vIpAra)
  }

  return {
    renderCode,
    load,
    /** By itself. A failed request leaves the last code standing, which a press changes. */
    renew: () => load().catch((error: unknown) => logFailure('renew the sign-in code', error)),
    refresh: () => runForTeacher('fetch a sign-in code', load),
  }
}
