import { uiUtils } from '../ui/uiUtils.ts'
import { keysPerRow } from './Constant.ts'
import type { Key, KeyCategory } from './keyTables.ts'
import { PREFIX, type KeyboardState } from './KeyboardState.ts'

const name = `${PREFIX}keyboard-panel`

export interface RowSizes {
  rowHeight: number
  pageHeight: number
}

/** All keys in one long table, of which a part shows. */
export class Panel {
  private readonly list = uiUtils.ele(document, 'div', { className: `${name}-list` })

  constructor(
    private readonly keyboard: HTMLElement,
    private readonly table: readonly KeyCategory[],
    private readonly sizes: RowSizes,
    private readonly onPanelClick: (key: string) => void,
  ) {}

  mount(): void {
    const container = uiUtils.ele(document, 'div', { className: name })
    this.list.id = `${name}-list`
    for (const { items } of this.table) this.list.append(...items.map(createCell))
    container.append(this.list)
    this.keyboard.append(container)
    uiUtils.delegate(this.keyboard, `.${name}-list-item`, 'click', (cell) => this.onPanelClick(cell.dataset.value!))
  }

  update({ type, page }: KeyboardState): void {
    const before = this.table.slice(0, this.table.findIndex((category) => category.type === type))
    const rows = before.reduce((sum, { items }) => sum + Math.ceil(items.length / keysPerRow), 0)
    this.list.style.top = `${-(rows * this.sizes.rowHeight + page * this.sizes.pageHeight)}px`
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
