/*
 * Builds the keyboard on a stub editor in the test's document and reads the page back as a user
 * would see it: marked category, table offset, greyed buttons and texts. `openKeyboard` fills the
 * shared `sent` and `commands`, so a test drives the keyboard through clicks and registered
 * commands and then compares what was sent.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { Device, FormulaEditor } from '../engine/index.ts'
import { Keyboard } from './Keyboard.ts'
import { AndroidPanelConstant, PcPanelConstant } from './keyTables.ts'

const sent: unknown[] = []
const commands = new Map<string, () => void>()

function find(part: string): HTMLElement {
  return document.querySelector<HTMLElement>(`.formula-editor-ui-keyboard-${part}`)!
}

function readTexts(): (string | null)[] {
  return [find('menu').textContent, find('footer').textContent]
}

function openKeyboard(device: Device) {
  const editor = {
    getOptions: () => ({ ui: { device } }),
    // Bound to its executor, the command can be called from the map without the engine.
    registerCommand: (name: string, executor: object, run: () => void) => commands.set(name, run.bind(executor)),
    tovinWebService: { send: ({ data }: { data: { body: { type: string } } }) => sent.push(data.body.type) },
  }
  new Keyboard(editor as unknown as FormulaEditor).attachTo(document.body)
  return {
    press: (value: string) => document.querySelector<HTMLElement>(`[data-value="${value}"]`)!.click(),
    /** The category marked in the menu, and how far the key table has moved up. */
    get shown() {
      // `top` is zero or negative, so `-584px` reads as 584; a negated zero still prints as `0`.
      return `${find('menu-list-item-active').dataset.value} ${-Number.parseInt(find('panel-list').style.top)}`
    },
    get disabled() {
      return [...document.querySelectorAll<HTMLElement>('.formula-editor-ui-keyboard-page-list-item-disabled')].map((item) => item.dataset.value)
    },
  }
}

beforeEach(() => {
  // `press` and `find` take the first match in the document, so a keyboard left over would be read
  // instead of the new one.
  document.body.replaceChildren()
  sent.length = 0
})

// Offsets are whole rows, 146 high on Android and 63 on PC: geometry starts at row 9, thus 9 × 146
// = 1314 and 9 × 63 = 567. Algebra's five rows take two stops on Android going forth, but going
// back lands straight on its start.
it.each<[Device, string[], string[]]>([
  ['android', ['common 0', 'algebra 584', 'algebra 1168', 'geometry 1314', 'letter 1752', 'other 2336'], ['letter 1752', 'geometry 1314', 'algebra 584', 'common 0']],
  ['pc', ['common 0', 'algebra 252', 'geometry 567', 'letter 756', 'other 1008'], ['letter 756', 'geometry 567', 'algebra 252', 'common 0']],
])('pages through all keys on %s and back, and tells only of a chosen category', (device, forth, back) => {
  const keyboard = openKeyboard(device)
  const walk = (button: string, count: number) => Array.from({ length: count }, () => {
    keyboard.press(button)
    return keyboard.shown
  })
  expect(keyboard.disabled).toEqual(['prev'])
  // The walk presses once more than there are pages left, and the last page stays.
  expect([keyboard.shown, ...walk('next', forth.length)]).toEqual([...forth, forth[forth.length - 1]])
  expect(keyboard.disabled).toEqual(['next'])
  expect(walk('prev', back.length + 1)).toEqual([...back, 'common 0'])
  keyboard.press('geometry')
  commands.get('menu.clearType')!()
  expect(keyboard.shown).toBe('common 0')
  // The walks crossed every category without adding an entry.
  expect(sent).toEqual(['common', 'geometry', 'common'])
})

it('speaks the language of a host that tells it, and otherwise that of the browser', () => {
  openKeyboard('pc')
  expect(readTexts()).toEqual(['commonalgebrageometrylettersother', 'CancelConfirm'])
  document.body.replaceChildren()
  vi.stubGlobal('webview_android', { getLanguage: () => 'fr' })
  // The empty `letters` must not blank the menu: the browser's word stays.
  vi.stubGlobal('useil8n', { common: 'Commun', algebra: 'Algèbre', geometry: 'Géométrie', letters: '', other: 'Autres', cancel: 'Annuler', confirm: 'Confirmer' })
  openKeyboard('pc')
  expect(readTexts()).toEqual(['CommunAlgèbreGéométrielettersAutres', 'AnnulerConfirmer'])
})

it('finds the face of each key in the picture of its device', () => {
  const faces = [AndroidPanelConstant, PcPanelConstant].map((table) => {
    const keys = table.flatMap(({ items }) => items)
    return ['<', 'a', 'x', '\\chi'].map((wanted) => keys.find(({ key }) => key === wanted)!.pos)
  })
  // Android columns are 172 wide and rows 146 high, after 26 at the top: `x` in column 7, row 14
  // gives 7 × 172 = 1204 and 26 + 14 × 146 = 2070.
  expect(faces).toEqual([
    [{ x: 0, y: 26 }, { x: 0, y: 1778 }, { x: 1204, y: 2070 }, { x: 1032, y: 2654 }],
    [{ x: 0, y: 0 }, { x: 0, y: 780 }, { x: 581, y: 910 }, { x: 498, y: 1170 }],
  ])
})
