import { chooseOnce } from './chooseOnce'
import { countByPlace } from './countByPlace'
import { leaveNewViewAlone } from './leaveNewViewAlone'
import { pickByFinger } from './pickByFinger'

/** What presses mean on the whole page of an app. */
export function guardPresses(): void {
  // Before all that ask for the count.
  countByPlace()
  chooseOnce()
  leaveNewViewAlone()
  pickByFinger()
}
