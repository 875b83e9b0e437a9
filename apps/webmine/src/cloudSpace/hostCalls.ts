import { callHost, currentEnv, textOf } from '../shell/host/callHost'
import { openTab } from '../shell/host/openPages'
import { WebviewEnv } from '../shell/host/webviewStore'

/** Whether the way to the workbench shows: a JSON boolean as text, or nothing when the host can't tell. */
export function getShowWorkbench(): Promise<unknown> {
  return callHost('getShowWorkbench')
}

export async function goToWorkbench(): Promise<void> {
  const env = currentEnv()
  if (!env) openTab(`${location.pathname}#/workbench/index`)
  else if (env !== WebviewEnv.Android) await callHost('goToWorkbench')
}

export async function getDeviceName(): Promise<string> {
  return currentEnv() === WebviewEnv.Android ? textOf(await callHost('getDeviceName')) : ''
}
