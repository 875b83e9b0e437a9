import { logFailure } from '@teaching/failure-log'
import { callHost, currentEnv, textOf } from '../shell/host/callHost'
import { openRouteInTab } from '../shell/host/openPages'
import { WebviewEnv } from '../shell/host/webviewStore'

/** Whether the way to the workbench shows: unless the host says no, by a JSON boolean as text. */
export async function getShowWorkbench(): Promise<boolean> {
  try {
    return Boolean(JSON.parse(textOf(await callHost('getShowWorkbench')) || 'true'))
  } catch (error) {
    logFailure('获取显示工作台状态失败', error)
    return true
  }
}

export async function goToWorkbench(): Promise<void> {
  const env = currentEnv()
  if (!env) openRouteInTab('/workbench/index')
  else if (env !== WebviewEnv.Android) await callHost('goToWorkbench')
}

/** This model can't sign in to Google Drive. */
const deviceWithoutGoogle = 'MegMeet_982'

export async function offersGoogleDrive(): Promise<boolean> {
  if (currentEnv() !== WebviewEnv.Android) return true
  try {
    return await callHost('getDeviceName') !== deviceWithoutGoogle
  } catch (error) {
    logFailure('调用getDeviceName失败', error)
    return true
  }
}
