import { defineHostFeature } from '../calls.ts'
import type { HostPage } from '../HostPage.ts'

/** The host knows the catalogue too: it shows an app by its name and icon. */
async function showApp(host: HostPage, call: string, appId: string): Promise<void> {
  const address = `${location.origin}/services/apps/${appId}`
  const { name } = await (await fetch(address)).json() as { name: string }
  host.show(call, { picture: `${address}/icon`, text: name })
}

/** Begins once the page has heard that it does, and reports every fifth of the way. */
function download(host: HostPage, appId: string): void {
  let progress = 0
  const timer = setInterval(() => {
    progress += 20
    host.callPage('update_download_progress', JSON.stringify({ fsId: appId, progress }))
    if (progress === 100) clearInterval(timer)
  }, host.state.answerDelayMs + 150)
}

async function install(host: HostPage, appId: string, installer: string): Promise<void> {
  const response = await fetch(installer)
  if (!response.ok) return host.show('installApp', { text: `${installer}: ${response.status}` })
  await response.blob()
  host.callPage('app_install_success', appId)
  await showApp(host, 'installApp', appId)
}

export default defineHostFeature({
  calls: {
    viewApp: (host, _appId: string, address: string) => host.openWindow(address),
    openApp: (host, appId: string) => void showApp(host, 'openApp', appId),
    downloadApp: download,
    installApp: (host, appId: string, installer: string) => void install(host, appId, installer),
  },
})
