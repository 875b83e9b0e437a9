import { hostAnswerLimitMs } from '@teaching/host'
import { logFailure } from '@teaching/failure-log'
import { ref } from 'vue'
import { webviewBridge } from '../../shell/bridge'
import { useUserStore } from '../../shell/stores/user'
import { readDrives } from './driveText'

/** Looks for USB drives at once, and again when asked. Nobody waits long for a slow host, but what it finds still shows. */
export function useDriveSearch(shortestMs = 0) {
  const isDetecting = ref(true)

  async function detect(): Promise<void> {
    isDetecting.value = true
    const patience = setTimeout(() => { isDetecting.value = false }, hostAnswerLimitMs)
    const enough = new Promise((resolve) => { setTimeout(resolve, shortestMs) })
    try {
      const answer = await webviewBridge.getUsbList()
      await enough
      useUserStore().setUsbList(readDrives(answer) ?? [])
    } catch (error) {
      logFailure('look for USB drives', error)
    }
    clearTimeout(patience)
    isDetecting.value = false
  }

  void detect()
  return { isDetecting, detect }
}
