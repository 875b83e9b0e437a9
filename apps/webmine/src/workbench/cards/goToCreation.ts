import { callHost, currentEnv } from '../../shell/host/callHost'
import { openTab } from '../../shell/host/openPages'

export async function goToCreation(tab: string | number): Promise<void> {
  if (currentEnv()) await callHost('goToCreation', `activeTab=${tab}`)
  else openTab(`${location.pathname}#/creation/home?activeTab=${tab}`)
}
