/** One key of a calculator; all behaviour goes by its code. */
export interface CalculatorKey {
  /**
   * In the tables it is the key's place counted from 1, so moving a row changes the code.
   */
  keyCode: number
  label: string
  /** Small raised text beside the label. */
  mark?: string
  /**
   * Puts the mark before the label, as the root key with code 37 needs for its y.
   */
  markFirst?: boolean
  /** An icon of the sprite instead of the label. */
  iconName?: string
  color?: string
  keyBackgroundColor: string
}

const accent = '#1486FA'
const functional = '#666666'
const keyBackgroundColor = '#F6F6F6'

type Look = Partial<Omit<CalculatorKey, 'keyCode' | 'label'>>

const equals: Look = { color: '#FFFFFF', keyBackgroundColor: accent }
const accented: Look = { color: accent }
const plain: Look = {}

function key(keyCode: number, label: string, look: Look): CalculatorKey {
  // `look` is spread last so that it can replace the default background, as `equals` does with the
  // accent colour.
  return { keyCode, label, keyBackgroundColor, ...look }
}

function table(rows: [label: string, look: Look][]): CalculatorKey[] {
  // In the science table C is the twelfth row and gets code 12, the number that
  // `scienceCalculator` compares with.
  return rows.map(([label, look], index) => key(index + 1, label, look))
}

const backspace: Look = { ...accented, iconName: 'calculator_delete' }
const operation: Look = { color: functional }
const raised = (mark: string): Look => ({ ...operation, mark })

/**
 * `pressStandardKey` goes by label, so texts such as "←" and "+/-" must match its cases exactly.
 */
export const standardKeys = table([
  ['C', accented], ['←', backspace], ['%', accented], ['÷', accented],
  ['7', plain], ['8', plain], ['9', plain], ['×', accented],
  ['4', plain], ['5', plain], ['6', plain], ['-', accented],
  ['1', plain], ['2', plain], ['3', plain], ['+', accented],
  ['+/-', accented], ['0', plain], ['.', plain], ['=', equals],
])

/**
 * Codes run from 1 to 35 here and the second set goes on from 36. A key inserted in the middle
 * would shift every later code away from the numbers in `scienceCalculator`, while digits and
 * brackets are entered by label.
 */
export const scienceKeys = table([
  ['X', raised('2')], ['X', raised('y')], ['sin', operation], ['cos', operation], ['tan', operation],
  ['√x', operation], ['10', raised('x')], ['log', operation], ['ln', operation], ['e', plain],
  ['2', raised('nd')], ['C', accented], ['←', backspace], ['%', accented], ['÷', accented],
  ['π', operation], ['7', plain], ['8', plain], ['9', plain], ['×', accented],
  ['n!', operation], ['4', plain], ['5', plain], ['6', plain], ['-', accented],
  ['(', operation], ['1', plain], ['2', plain], ['3', plain], ['+', accented],
  [')', operation], ['+/-', accented], ['0', plain], ['.', plain], ['=', equals],
])

/** They stand on the first seven places while the second set is on. */
export const secondScienceKeys = [
  key(36, 'X', raised('3')),
  key(37, '√X', { ...raised('y'), markFirst: true }),
  key(38, 'sin', raised('-1')),
  key(39, 'cos', raised('-1')),
  key(40, 'tan', raised('-1')),
  key(41, '1/x', operation),
  key(42, 'e', raised('x')),
]
