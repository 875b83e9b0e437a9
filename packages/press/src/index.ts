import { chooseOnce } from './chooseOnce'
import { leaveNewViewAlone } from './leaveNewViewAlone'
import { pickByFinger } from './pickByFinger'

/** What presses mean on the whole page of an app. */
export function guardPresses(): void {
  chooseOnce()
  leaveNewViewAlone()
  pickByFinger()
}
