import { evaluate } from './evaluate'

/** The calculator of the four basic operations, carried out from left to right as they are entered. */
export interface StandardState {
  /** The entry line. */
  inputVal: string
  /** Left operand, and right operand of the last "=" or percent. */
  historyVal: string
  currentVal: string
  /** The pending operation, for the evaluator and as its key shows it. */
  operatorSymbol: string
  operatorSymbolLabel: string
  /** The last result, for a repeated "=". */
  templateVal: string
  /** The next digit starts a new entry. */
  resetInputVal: boolean
  isAddOperatorSymbol: boolean
  /** A result of "=" is shown. */
  isComputed: boolean
  /** The last key was a percent with an operation pending. */
  isPer: boolean
  /** The percentage as a number: 15 % of 200 show as 30, but × and ÷ go on with 0.15. */
  hundredths: string
}

export const emptyStandardState: StandardState = {
  inputVal: '0',
  historyVal: '0',
  currentVal: '0',
  operatorSymbol: '',
  operatorSymbolLabel: '',
  templateVal: '',
  resetInputVal: false,
  isAddOperatorSymbol: false,
  isComputed: false,
  isPer: false,
  hundredths: '',
}

const operators: Record<string, string> = { '÷': '/', '×': '*', '-': '-', '+': '+' }
const longestEntry = 14

const compute = (...pieces: string[]) => String(evaluate(pieces.join('')))

/** The state after a key, named by its label. A key that makes no sense changes nothing. */
export function pressStandardKey(state: StandardState, label: string): StandardState {
  try {
    return nextState({ ...state, isPer: false }, label, state.isPer)
  } catch {
    return state
  }
}

function nextState(state: StandardState, label: string, afterPercent: boolean): StandardState {
  switch (label) {
    case '+/-':
      return changeSign(state, afterPercent)
    case 'C':
      return emptyStandardState
    case '←':
      return removeLast(state)
    case '=':
      return equals(state, afterPercent)
    case '%':
      return percent(state)
    case '.':
      return addPoint(state)
    default:
      return operators[label] ? startOperation(state, label, afterPercent) : addDigit(state, label)
  }
}

/** Only a leading minus is a sign: 1e-7 keeps its exponent. */
export function toggleSign(entry: string): string {
  return entry.startsWith('-') ? entry.slice(1) : `-${entry}`
}

function changeSign(state: StandardState, afterPercent: boolean): StandardState {
  const inputVal = toggleSign(state.inputVal)
  if (!afterPercent) return { ...state, inputVal }
  return { ...state, inputVal, currentVal: inputVal, isPer: true, hundredths: toggleSign(state.hundredths) }
}

/** "Infinity" and "1e-7" are results: no digit can follow, and half of them is no number. */
const isTypeable = (entry: string) => !/[a-z]/i.test(entry)

/** The entry without its last character; never empty, and never a lone minus. */
export function shorten(entry: string): string {
  const rest = isTypeable(entry) ? entry.slice(0, -1) : ''
  return rest === '' || rest === '-' ? '0' : rest
}

function removeLast(state: StandardState): StandardState {
  if (state.inputVal === '0') return state
  if (state.isComputed) return { ...emptyStandardState, inputVal: isTypeable(state.inputVal) ? state.inputVal : '0' }
  return { ...state, inputVal: shorten(state.inputVal) }
}

/** The right operand. */
function operandOf({ operatorSymbol, inputVal, hundredths }: StandardState, afterPercent: boolean): string {
  return afterPercent && '*/'.includes(operatorSymbol) ? hundredths : inputVal
}

function equals(state: StandardState, afterPercent: boolean): StandardState {
  const { isComputed, templateVal, operatorSymbol, currentVal, historyVal } = state
  if (isComputed) {
    const result = compute(templateVal, operatorSymbol, currentVal)
    return { ...state, historyVal: templateVal, inputVal: result, templateVal: result }
  }
  if (!operatorSymbol) return state
  const operand = operandOf(state, afterPercent)
  const result = compute(historyVal, operatorSymbol, operand)
  return {
    ...state,
    currentVal: operand,
    inputVal: result,
    templateVal: result,
    isComputed: true,
    isAddOperatorSymbol: true,
    resetInputVal: false,
  }
}

function percent(state: StandardState): StandardState {
  if (!state.isAddOperatorSymbol) return { ...state, historyVal: '0', inputVal: '0', resetInputVal: true }
  const share = compute(state.historyVal, '*', state.inputVal, '/100')
  return { ...state, inputVal: share, currentVal: share, isPer: true, resetInputVal: true, hundredths: compute(state.inputVal, '/100') }
}

function addPoint(state: StandardState): StandardState {
  if (state.isComputed) return { ...emptyStandardState, inputVal: '0.' }
  if (state.resetInputVal) return { ...state, inputVal: '0.', resetInputVal: false }
  if (state.inputVal.includes('.') || state.inputVal.length >= longestEntry) return state
  return { ...state, inputVal: `${state.inputVal}.` }
}

function startOperation(state: StandardState, label: string, afterPercent: boolean): StandardState {
  const operation = { operatorSymbol: operators[label]!, operatorSymbolLabel: label }
  const { historyVal, operatorSymbol, inputVal, isAddOperatorSymbol, isComputed } = state
  // No new entry since the last operator: this one takes its place. A percent is an entry.
  if (state.resetInputVal && operatorSymbol && !afterPercent) return { ...state, ...operation }
  const left = isAddOperatorSymbol && !isComputed ? compute(historyVal, operatorSymbol, operandOf(state, afterPercent)) : inputVal
  return {
    ...state,
    ...operation,
    historyVal: left,
    inputVal: left,
    isAddOperatorSymbol: true,
    resetInputVal: true,
    isComputed: false,
    templateVal: '0',
  }
}

function addDigit(before: StandardState, digit: string): StandardState {
  const state = before.isComputed ? emptyStandardState : before
  const { inputVal, resetInputVal } = state
  if (resetInputVal || inputVal === '0') return { ...state, inputVal: digit, resetInputVal: false }
  if (inputVal === '-0') return { ...state, inputVal: `-${digit}` }
  return inputVal.length >= longestEntry ? state : { ...state, inputVal: inputVal + digit }
}

/** The calculation in progress, above the entry. */
export function standardHistory({ historyVal, operatorSymbolLabel, currentVal, operatorSymbol, isComputed, isPer }: StandardState): string {
  if (!operatorSymbol) return ''
  const started = `${historyVal} ${operatorSymbolLabel}`
  return isComputed || isPer ? `${started} ${currentVal} =` : started
}
