import { doublePressMs } from '@teaching/press/doublePress'
import { debounce, throttle } from 'lodash-es'
import { onScopeDispose } from 'vue'

/** Many double-click on names: the rest of that must not reach the rows that have taken the place, in this list or the next. */
let openedAt = -doublePressMs
const isRestOfDoubleClick = () => performance.now() - openedAt < doublePressMs

interface RowActions<Row> {
  /** While a row gets a name, presses only end that; a file that is on its way can't be opened. */
  isBusy: (record: Row) => boolean
  select: (record: Row) => void
  open: (record: Row) => void
  openByName: (record: Row) => void
  /** Of the presses within this time, on whatever rows, only the first and the last one select. */
  selectEveryMs: number
}

/** A press selects a row, a double-click opens it, a click on its name opens it at once. */
export function useRowPointer<Row extends { id: number | string }>({ isBusy, select, open, openByName, selectEveryMs }: RowActions<Row>) {
  const selectSoon = throttle(select, selectEveryMs)
  const openSoon = debounce((record: Row) => {
    // The second press would select the row after it has gone.
    selectSoon.cancel()
    open(record)
  }, 200)
  onScopeDispose(() => {
    selectSoon.cancel()
    openSoon.cancel()
  })

  /** Where the latest press began: its second half may fall on the row that has come there, or on one below a menu. */
  let begunId: Row['id'] | undefined

  return {
    press(event: MouseEvent, record: Row): void {
      if (event.detail < 2) begunId = record.id
      else if (event.defaultPrevented) begunId = undefined
      if (isBusy(record)) return
      event.preventDefault()
      // The second press of a double-click may fall on what the first one has brought there.
      if (event.detail < 2 && !isRestOfDoubleClick()) selectSoon(record)
    },
    doubleClick(record: Row): void {
      if (begunId === record.id && !isBusy(record) && !isRestOfDoubleClick()) openSoon(record)
    },
    clickName(record: Row): void {
      if (isRestOfDoubleClick()) return
      openedAt = performance.now()
      selectSoon.cancel()
      openSoon.cancel()
      openByName(record)
    },
  }
}
