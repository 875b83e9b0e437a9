import { chooseOnce } from './chooseOnce'
import { countByPlace } from './countByPlace'
import { dropSecondKey } from './dropSecondKey'
import { leaveNewViewAlone } from './leaveNewViewAlone'
import { pickByFinger } from './pickByFinger'
import { refuseDroppedFiles } from './refuseDroppedFiles'

/** What presses, keys, and files that are dropped, mean on the whole page of an app. Before all else that listens to them. */
export function guardPresses(): void {
  // Before all that ask for the count.
  countByPlace()
  chooseOnce()
  leaveNewViewAlone()
  pickByFinger()
  refuseDroppedFiles()
  dropSecondKey()
}
