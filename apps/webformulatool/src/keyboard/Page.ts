/*
 * Builds the column of four buttons and connects each with the action of the same name. The
 * constructor fills the buttons with icons or text, mount puts them into the keyboard with one
 * shared click handler, and update greys the arrows at the two ends. What the actions do is
 * decided by the keyboard that passes them in.
 */
import { quickPress } from '@teaching/press/quickPress'
import { singlePress } from '@teaching/press/singlePress'
import type { Device } from '../engine/index.ts'
import { uiUtils } from '../ui/uiUtils.ts'
import { categories } from './Constant.ts'
import { PREFIX, type KeyboardState } from './KeyboardState.ts'
import { readKeyboardTexts } from './keyboardTexts.ts'
import { pictureOf } from './pictures.ts'

const name = `${PREFIX}keyboard-page`
const itemClass = `${name}-list-item`

export interface PageActions {
  delete(): void
  prev(): void
  next(): void
  submit(): void
}

/** The column beside the keys: delete, previous and next page, submit. */
export class Page {
  /**
   * The second argument only ends the class name. Submit is styled as ok, but its value stays
   * submit, because the click handler looks the action up by it.
   */
  private readonly items = {
    delete: createItem('delete', 'delete'),
    prev: createItem('prev', 'prev'),
    next: createItem('next', 'next'),
    submit: createItem('submit', 'ok'),
  }

  constructor(private readonly keyboard: HTMLElement, device: Device, private readonly actions: PageActions) {
    const texts = readKeyboardTexts()
    for (const action of ['delete', 'prev', 'next'] as const) {
      const icon = uiUtils.ele(document, 'img')
      icon.src = pictureOf(action, device)
      // The icon is the only content of the button, so this text is what names it for a screen
      // reader.
      icon.alt = texts[action]
      this.items[action].append(icon)
      quickPress(this.items[action])
    }
    this.items.submit.append(uiUtils.ele(document, 'text', '完成'))
    singlePress(this.items.submit)
  }

  mount(): void {
    const container = uiUtils.ele(document, 'div', { className: name })
    const list = uiUtils.ele(document, 'div', { className: `${name}-list` })
    list.id = name
    list.append(...Object.values(this.items))
    container.append(list)
    this.keyboard.append(container)
    uiUtils.delegate(this.keyboard, `.${itemClass}`, 'click', (item) => this.actions[item.dataset.value as keyof PageActions]())
  }

  update({ type, page, totalPage }: KeyboardState): void {
    // The first page of a later category keeps its arrow, since it leads to the category before.
    // On the first page of algebra, prev still goes to common.
    setDisabled(this.items.prev, type === categories[0] && page === 0)
    setDisabled(this.items.next, type === categories[categories.length - 1] && page === totalPage - 1)
  }
}

function createItem(action: keyof PageActions, className: string): HTMLElement {
  const item = uiUtils.ele(document, 'button', { className: `${itemClass} ${itemClass}-${className}` })
  item.type = 'button'
  item.dataset.value = action
  return item
}

/**
 * Sets the look and the ARIA state, not the disabled property, so clicks still arrive. The
 * keyboard then finds no category beside the current one and does nothing.
 */
function setDisabled(item: HTMLElement, isDisabled: boolean): void {
  item.classList.toggle(`${itemClass}-disabled`, isDisabled)
  item.setAttribute('aria-disabled', String(isDisabled))
}
