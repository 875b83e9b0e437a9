import { logFailure } from '@teaching/failure-log'
import { onScopeDispose, watch } from 'vue'
import { eventBus } from '../../shell/eventBus'
import { useUserInfoStore } from '../../shell/session/userInfoStore'
import { getUsbList } from './hostDrives'

/** Looks for drives as long as a panel is on show: when it opens, and whenever one is plugged in or pulled out. */
export function useDrives(isOnShow: () => boolean, detect: () => Promise<void>): void {
  const look = () => {
    if (isOnShow()) detect().catch((error: unknown) => logFailure('look for USB drives', error))
  }
  watch(isOnShow, look, { immediate: true })
  eventBus.on('host.drivesChanged', look)
  onScopeDispose(() => eventBus.off('host.drivesChanged', look))
}

/** Asks the host which drives are plugged in. */
export async function listDrives(): Promise<void> {
  const session = useUserInfoStore()
  const answer = await getUsbList()
  session.setUsbInfo([])
  const drives: unknown = answer ? JSON.parse(String(answer)) : []
  if (Array.isArray(drives)) session.setUsbInfo(drives)
}
