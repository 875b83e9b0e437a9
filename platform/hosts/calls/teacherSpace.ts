import { defineHostFeature } from '../calls.ts'
import type { HostPage } from '../HostPage.ts'
import type { HostKind } from '../types.ts'

declare module '../types.ts' {
  interface HostState {
    /** Whether the cloud space offers the way to the workbench. */
    showsWorkbench?: boolean
    /** The device's model, which only the Android host tells. */
    deviceName?: string
  }
}

const withWindows: HostKind[] = ['Windows', 'QT']

/** Opens a page of the teacher space in a window of its own. */
function openTeacherSpace(host: HostPage, route: string): void {
  host.openWindow(`/#/${route}`)
}

export default defineHostFeature({
  calls: {
    getShowWorkbench: (host) => String(host.state.showsWorkbench ?? true),
    getDeviceName: { run: (host) => host.state.deviceName ?? 'Board 86', kinds: ['Android'] },
    openLocalFile: { run: openLocalFile },
    goToWorkbench: { run: (host) => openTeacherSpace(host, 'workbench/index'), kinds: withWindows },
    goToCreation: (host, activeTab: string) => openTeacherSpace(host, `creation/home?${activeTab}`),
  },
})

/** The teacher picks a file; a picture appears on the whiteboard, of any other file its name. */
function openLocalFile(host: HostPage): void {
  const input = document.createElement('input')
  input.type = 'file'
  input.addEventListener('change', () => {
    const file = input.files?.[0]
    if (!file) return
    if (!file.type.startsWith('image/')) return host.show('openLocalFile', { text: file.name })
    const reader = new FileReader()
    reader.addEventListener('load', () => host.show('openLocalFile', { picture: String(reader.result), text: file.name }))
    reader.readAsDataURL(file)
  })
  input.click()
}
