/*
 * Shows one button for each category, reports a click on it to the keyboard, and marks the button
 * of the category that the keyboard's state names.
 */
import type { FormulaEditor } from '../engine/index.ts'
import { uiUtils } from '../ui/uiUtils.ts'
import { categories, type Category } from './Constant.ts'
import type { KeyboardState } from './KeyboardState.ts'
import { PREFIX } from './KeyboardState.ts'
import { readKeyboardTexts } from './keyboardTexts.ts'

const name = `${PREFIX}keyboard-menu`
const activeClass = `${name}-list-item-active`

/** The list of categories. */
export class Menu {
  private readonly items = new Map<Category, HTMLElement>()

  constructor(private readonly keyboard: HTMLElement, editor: FormulaEditor, private readonly onMenuClick: (type: Category) => void) {
    const { letters, ...texts } = readKeyboardTexts()
    // The texts call this title letters while the category is letter, so it is renamed. The Record
    // type makes the compiler demand a title for every category.
    const titles: Record<Category, string> = { ...texts, letter: letters }
    for (const type of categories) this.items.set(type, createItem(type, titles[type]))
    // The command takes the same path as a click on the first category, so the keyboard also
    // resets its page and sends the change.
    editor.registerCommand('menu.clearType', this, () => onMenuClick('common'))
  }

  mount(): void {
    const container = uiUtils.ele(document, 'div', { className: name })
    const list = uiUtils.ele(document, 'div', { className: `${name}-list` })
    list.id = name
    // A Map keeps the order of insertion, so the buttons stand in the order of categories.
    list.append(...this.items.values())
    container.append(list)
    this.keyboard.append(container)
    // The cast holds because createItem writes the category into the value.
    uiUtils.delegate(this.keyboard, `.${name}-list-item`, 'click', (item) => this.onMenuClick(item.dataset.value as Category))
  }

  update({ type }: KeyboardState): void {
    for (const [category, item] of this.items) {
      item.classList.toggle(activeClass, category === type)
      item.setAttribute('aria-pressed', String(category === type))
    }
  }
}

function createItem(type: Category, title: string): HTMLElement {
  const item = uiUtils.ele(document, 'button', { className: `${name}-list-item` })
  item.type = 'button'
  item.dataset.value = type
  item.append(uiUtils.ele(document, 'text', title))
  return item
}
