/*
 * Opens the creation home on the given tab: by a call to the host if currentEnv() finds one, else
 * by route.
 */
import { callHost, currentEnv } from '../../shell/host/callHost'
import { openRouteInTab } from '../../shell/host/openPages'
import { runForTeacher } from '../../shell/http/runForTeacher'

export async function goToCreation(tab: string | number): Promise<void> {
  if (currentEnv()) await runForTeacher('open the creation home', () => callHost('goToCreation', `activeTab=${tab}`))
  else openRouteInTab(`/creation/home?activeTab=${tab}`)
}
