import { painted } from '@teaching/painted'
import { quickPress } from '@teaching/press/quickPress'
import { uiUtils } from '../ui/uiUtils.ts'
import { keysPerRow, type PageSize } from './Constant.ts'
import type { Key, KeyCategory } from './keyTables.ts'
import { PREFIX, type KeyboardState } from './KeyboardState.ts'

const name = `${PREFIX}keyboard-panel`

/** All keys in one long table, of which a part shows. */
export class Panel {
  private readonly list = uiUtils.ele(document, 'div', { className: `${name}-list` })
  private readonly rows: HTMLElement[][] = []

  constructor(
    private readonly keyboard: HTMLElement,
    private readonly table: readonly KeyCategory[],
    private readonly size: PageSize,
    private readonly onPanelClick: (key: string) => void,
  ) {}

  mount(): void {
    const container = uiUtils.ele(document, 'div', { className: name })
    this.list.id = `${name}-list`
    for (const { items } of this.table) {
      const cells = items.map(createCell)
      for (let start = 0; start < cells.length; start += keysPerRow) this.rows.push(cells.slice(start, start + keysPerRow))
    }
    // What is in view is painted first, with the row that shows in part, and the rest of the table right after it.
    const inView = this.size.shownRows + 1
    this.list.append(...this.rows.slice(0, inView).flat())
    void painted().then(() => this.list.append(...this.rows.slice(inView).flat()))
    container.append(this.list)
    quickPress(container)
    this.keyboard.append(container)
    uiUtils.delegate(this.keyboard, `.${name}-list-item`, 'click', (cell) => this.onPanelClick(cell.dataset.value!))
  }

  update({ type, page }: KeyboardState): void {
    const { rows, shownRows, rowHeight } = this.size
    const before = this.table.slice(0, this.table.findIndex((category) => category.type === type))
    const first = before.reduce((sum, { items }) => sum + Math.ceil(items.length / keysPerRow), page * rows)
    this.list.style.top = `${-first * rowHeight}px`
    this.rows.forEach((cells, row) => {
      // The focus on a key out of sight would scroll the table off its place.
      for (const cell of cells) cell.tabIndex = row >= first && row < first + shownRows ? 0 : -1
    })
  }
}

function createCell({ key, img, pos }: Key, index: number): HTMLElement {
  const cell = uiUtils.ele(document, 'button', { className: `${name}-list-item` })
  cell.type = 'button'
  cell.dataset.value = key
  cell.setAttribute('aria-label', key.replaceAll('\\placeholder', '□'))
  cell.style.backgroundImage = `url("${img}")`
  cell.style.backgroundPosition = `${-pos.x}px ${-pos.y}px`
  // Each category begins a new row.
  if (index === 0) cell.style.gridColumnStart = '1'
  return cell
}
