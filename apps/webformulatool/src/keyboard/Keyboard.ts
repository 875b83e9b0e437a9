/*
 * Keeps the chosen category and page and passes them to the parts of the keyboard. Clicks come
 * back from the menu, the keys and the page column through callbacks. Those that change the view
 * end in setState, which merges the change and updates the three parts that depend on it. Keys are
 * published for KeyboardComponent to insert, while deleting, submitting and cancelling go to the
 * editor or the hand-over functions.
 */
import type { Device, FormulaEditor } from '../engine/index.ts'
import { uiUtils } from '../ui/uiUtils.ts'
import { categories, keysPerRow, pageSizes, type Category } from './Constant.ts'
import { Footer } from './Footer.ts'
import { AndroidPanelConstant, PcPanelConstant, type KeyCategory } from './keyTables.ts'
import { PREFIX, type KeyboardState } from './KeyboardState.ts'
import { Menu } from './Menu.ts'
import { Page } from './Page.ts'
import { Panel } from './Panel.ts'
import { cancelFormula, submitFormula } from './handOver.ts'

/** The on-screen keyboard: categories, keys, and the way out. */
export class Keyboard {
  private readonly element = uiUtils.ele(document, 'div', { className: `${PREFIX}keyboard` })
  private readonly device: Device
  private readonly pageSize: number
  private state: KeyboardState
  private readonly menu: Menu
  private readonly panel: Panel
  private readonly page: Page
  private readonly footer: Footer | undefined

  constructor(private readonly editor: FormulaEditor) {
    this.device = editor.getOptions().ui.device ?? 'pc'
    const pageSize = pageSizes[this.device]
    this.pageSize = pageSize.rows * keysPerRow
    // firstPageOf reads the device and the page size, so both must be set before this line.
    this.state = this.firstPageOf('common')
    this.menu = new Menu(this.element, editor, (type) => this.onMenuClick(type))
    this.panel = new Panel(this.element, this.getConstant(), pageSize, (key) => this.onPanelClick(key))
    this.page = new Page(this.element, this.device, {
      delete: () => this.onDelete(),
      prev: () => this.onPrevPage(),
      next: () => this.onNextPage(),
      submit: () => this.onSubmit(),
    })
    if (shouldShowFooter()) {
      this.footer = new Footer(this.element, { onCancel: () => this.onCancel(), onSubmit: () => this.onSubmit() })
    }
    this.renderKeyboard()
    this.sendService(this.state.type)
    // Lets code outside this module submit through a global function. A keyboard created later
    // replaces it, so the newest one answers.
    window.webview_android_insertWhiteBroad = () => {
      console.warn('webview_android_insertWhiteBroad')
      this.onSubmit()
    }
  }

  attachTo(container: HTMLElement): void {
    container.append(this.element)
  }

  private renderKeyboard(): void {
    for (const part of [this.menu, this.panel, this.page, this.footer]) part?.mount()
    // An empty change still updates every part, which brings the first state onto the freshly
    // mounted elements.
    this.setState({})
  }

  /** Tells the page's host or frame which category the teacher has chosen. */
  private sendService(type: Category): void {
    this.editor.tovinWebService.send({ type: 'common.setType', data: { body: { type } } })
  }

  private setState(change: Partial<KeyboardState>): void {
    this.state = { ...this.state, ...change }
    // The footer is not among these parts: it depends on the formula, not on the page, and is
    // refreshed by showWhetherFilled.
    for (const part of [this.menu, this.panel, this.page]) part.update(this.state)
  }

  private onMenuClick(type: Category): void {
    this.sendService(type)
    this.setState(this.firstPageOf(type))
  }

  private onPanelClick(key: string): void {
    uiUtils.publish('panel.select', key)
  }

  private onDelete(): void {
    this.editor.onFormula(() => {
      this.editor.requestService('control.delete.string')
      this.editor.requestService('ui.update.canvas.view')
    })
  }

  /** The way out is open while there is something to hand over. */
  showWhetherFilled(): void {
    this.footer?.setFilled(!this.editor.execCommand('content.is.empty'))
  }

  private onPrevPage(): void {
    // Going back from the first page leads to the first page of the category before, not to its
    // last.
    if (this.state.page > 0) this.setState({ page: this.state.page - 1 })
    else this.showCategoryBeside(-1)
  }

  private onNextPage(): void {
    if (this.state.page < this.state.totalPage - 1) this.setState({ page: this.state.page + 1 })
    else this.showCategoryBeside(1)
  }

  private showCategoryBeside(step: -1 | 1): void {
    // Beyond either end the index finds nothing: from the first category, 0 - 1 gives undefined
    // and the view stays. The check is needed because the arrows still react to clicks when they
    // look disabled.
    const type = categories[categories.indexOf(this.state.type) + step]
    if (type) this.setState(this.firstPageOf(type))
  }

  private onSubmit(): void {
    this.editor.onFormula(() => submitFormula(this.editor))
  }

  private onCancel(): void {
    cancelFormula(this.editor)
  }

  private firstPageOf(type: Category): KeyboardState {
    const keyCount = this.getConstant().find((category) => category.type === type)?.items.length ?? 0
    return { type, page: 0, totalPage: this.getTotalPage(keyCount) }
  }

  private getTotalPage(keyCount: number): number {
    // On a pc a page holds 5 rows of 8, so 40 keys make one page and 41 make two. A category
    // without keys still counts as one page, which keeps the last page number at 0 and not -1.
    return Math.ceil(keyCount / this.pageSize) || 1
  }

  private getConstant(): readonly KeyCategory[] {
    return this.device === 'android' ? AndroidPanelConstant : PcPanelConstant
  }
}

function shouldShowFooter(): boolean {
  // The footer shows by default; only the exact value false in the address hides it.
  return new URLSearchParams(window.location.search).get('showFooter') !== 'false'
}
