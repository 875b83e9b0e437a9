import { leaveNewViewAlone } from './leaveNewViewAlone'
import { openOnce } from './openOnce'
import { pickByFinger } from './pickByFinger'
import { pressEnterOnce } from './pressEnterOnce'

/** What presses mean on the whole page of an app. */
export function guardPresses(): void {
  leaveNewViewAlone()
  openOnce()
  pickByFinger()
  pressEnterOnce()
}
