import { computed, nextTick, type Ref } from 'vue'

interface RowKeys<Row> {
  rows: Readonly<Ref<Row[]>>
  /** Those that are drawn. */
  shownRows: () => Row[]
  columns: () => number
  isChecked: (row: Row) => boolean
  /** Such a row is passed over. */
  isSilent: (row: Row) => boolean
  /** Marks a row, wherever it is, and has it drawn. */
  choose: (row: Row) => void
  elementOf: (row: Row) => HTMLElement
}

/** A list to choose from is one stop for the Tab key; arrows, Home and End go from row to row. */
export function useRowKeys<Row>({ rows, shownRows, columns, isChecked, isSilent, choose, elementOf }: RowKeys<Row>) {
  const tabStop = computed(() => {
    const candidates = shownRows().filter((row) => !isSilent(row))
    return candidates.find(isChecked) ?? candidates[0]
  })

  async function press(event: KeyboardEvent, row: Row): Promise<void> {
    const candidates = rows.value.filter((candidate) => !isSilent(candidate))
    const at = candidates.indexOf(row)
    const onward = getComputedStyle(event.currentTarget as Element).direction === 'rtl' ? -1 : 1
    const places: Record<string, number> = {
      ArrowDown: at + columns(), ArrowUp: at - columns(), Home: 0, End: candidates.length - 1,
      ...(columns() > 1 && { ArrowRight: at + onward, ArrowLeft: at - onward }),
    }
    if (!(event.key in places)) return
    event.preventDefault()
    const target = candidates[places[event.key]!]
    if (!target) return
    choose(target)
    await nextTick()
    const element = elementOf(target)
    element.focus({ preventScroll: true })
    element.scrollIntoView({ block: 'nearest' })
  }

  return { tabStop, press }
}
