import { defineHostFeature } from '../calls.ts'
import type { HostPage } from '../HostPage.ts'
import type { HostState } from '../types.ts'
import { type DriveContent, olderBinding, usbDrives } from '../usbDrives.ts'

declare module '../types.ts' {
  interface HostState {
    /** `usbCode`s of the drives that are plugged in. */
    pluggedDrives?: string[]
    /** What the drives hold, plugged in or not. */
    driveContents?: Record<string, DriveContent>
  }
}

function contentsOf({ driveContents }: HostState): Record<string, DriveContent> {
  return driveContents ?? { [olderBinding.usbCode]: { key: olderBinding.key } }
}

function pluggedIn(host: HostPage) {
  const contents = contentsOf(host.state)
  return usbDrives
    .filter(({ usbCode }) => host.state.pluggedDrives?.includes(usbCode))
    .map((drive) => ({ ...drive, key: '', ...contents[drive.usbCode] }))
}

/** Replaces all that a plugged-in drive holds. */
function write(host: HostPage, isMeant: (drive: { usbCode: string; path: string }) => boolean, content: DriveContent): void {
  const drive = pluggedIn(host).find(isMeant)
  if (!drive) throw new Error('The drive is not plugged in')
  host.remember({ driveContents: { ...contentsOf(host.state), [drive.usbCode]: content } })
}

export default defineHostFeature({
  calls: {
    /** Some hosts list an empty place, too. */
    getUsbList: { run: (host) => JSON.stringify([...(host.kind === 'Windows' ? [null] : []), ...pluggedIn(host)]), signal: true },
    /** The two apps name a drive's serial differently. */
    bindUsb(host, record: string) {
      const { usbCode, userCode, key, isNewLogin } = JSON.parse(record)
      write(host, (drive) => drive.usbCode === (usbCode ?? userCode), { key, isNewLogin })
    },
    unBindUsb: (host, path: string) => write(host, (drive) => drive.path === path, { key: '' }),
  },
  /** The teacher space hears of drives as they come and go, from the Android host by a list of the bound ones. */
  stateChanged(host, change) {
    if (!host.isTeacherSpace || !change.pluggedDrives) return
    const boundDrives = pluggedIn(host).filter(({ key }) => key !== '')
    if (host.hasPublished('updateUsb')) host.callPage('updateUsb')
    else if (host.hasPublished('update_usb')) host.callPage('update_usb', boundDrives)
  },
})
