import { hostGlobal, WebviewGlobal } from '../../shell/host/rawHost'
import { firstText, whenHostReady } from '../../shell/host'
import { useUserStoreWithOut } from '../../shell/stores/user'

/** Hosts that lack one of these operations go without it. */
function attempt(call: () => void): void {
  try {
    call()
  } catch {
    // The Android host has neither.
  }
}

export const changePageTitle = (title: string) => attempt(() => window._webview?.changePageTitle(title))
export const tellHostOfSave = (id: unknown, name: string) => attempt(() => window._webview?.createSuccess(id, name))

const retryMs = 500

/** The token of the address counts; else the Windows host is asked once more for the window's own. */
export async function takeToken(token: string | undefined): Promise<void> {
  const { setToken } = useUserStoreWithOut()
  if (token) return setToken(token)
  await whenHostReady()
  const host = hostGlobal(WebviewGlobal.Window)
  if (!host?.GetToken) return
  const ask = async () => firstText(await host.GetToken())
  const answer = await ask().catch(() => new Promise<string>((resolve) => { setTimeout(() => resolve(ask().catch(() => '')), retryMs) }))
  if (answer) setToken(answer)
}
