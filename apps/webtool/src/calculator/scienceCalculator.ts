import { evaluate } from './evaluate'
import { shorten, toggleSign } from './standardCalculator'

/** The calculator with functions; it follows the usual precedence. Angles are degrees. */
export interface ScienceState {
  /** The entry line. */
  showVal: string
  /** The calculation piece by piece, for the evaluator and as the teacher reads it. */
  expressionList: string[]
  showExpressionList: string[]
  /** The next digit starts a new entry. */
  isResetShowVal: boolean
  /** Codes of the keys pressed since the last clearing. */
  keyHistory: number[]
}

export const emptyScienceState: ScienceState = {
  showVal: '0',
  expressionList: [],
  showExpressionList: [],
  isResetShowVal: false,
  keyHistory: [],
}

interface UnaryKey {
  evaluated(operand: string): string
  shown(operand: string): string
}

const call = (name: string, label = name): UnaryKey => ({
  evaluated: (operand) => `${name}(${operand})`,
  shown: (operand) => `${label}(${operand})`,
})
const ofDegrees = (name: string): UnaryKey => ({ ...call(name), evaluated: (operand) => `${name}((${operand} * pi) / 180)` })
const toDegrees = (name: string): UnaryKey => ({ ...call(name), evaluated: (operand) => `${name}(${operand}) * (180 / pi)` })

const unaryOperate: Record<number, UnaryKey> = {
  1: { evaluated: (operand) => `(${operand}) ^ 2`, shown: (operand) => `sqr(${operand})` },
  3: ofDegrees('sin'),
  4: ofDegrees('cos'),
  5: ofDegrees('tan'),
  6: call('sqrt'),
  7: call('10 ^'),
  8: call('log10'),
  9: call('log', 'ln'),
  21: call('factorial', 'fact'),
  36: call('cube'),
  37: call('cbrt'),
  38: toDegrees('asin'),
  39: toDegrees('acos'),
  40: toDegrees('atan'),
  41: call('1/'),
  42: call('e^'),
}

/** The power waits for its exponent as the basic operations wait for their right operand. */
const power = 2
const binaryOperate: Record<number, { evaluated: string; shown: string }> = {
  [power]: { evaluated: '^', shown: '^' },
  15: { evaluated: '/', shown: '÷' },
  20: { evaluated: '*', shown: '×' },
  25: { evaluated: '-', shown: '-' },
  30: { evaluated: '+', shown: '+' },
}
const operators = new Set(['^', '÷', '×', '-', '+'])

const constants: Record<number, string> = { 10: 'e', 16: 'pi' }
export const secondSetKey = 11
const clear = 12
const backspace = 13
const percent = 14
const sign = 32
const point = 34
const equals = 35

const longestEntry = 13

/** The state after a key. A key that makes no sense changes nothing. */
export function pressScienceKey(state: ScienceState, keyCode: number, label: string): ScienceState {
  try {
    return nextState(prepare(state, keyCode), keyCode, label)
  } catch {
    return state
  }
}

/** After a result, an operation goes on from it, and anything else starts afresh. */
function prepare(state: ScienceState, keyCode: number): ScienceState {
  if (!showsResult(state)) return state
  if (unaryOperate[keyCode] || binaryOperate[keyCode]) return { ...state, expressionList: [], showExpressionList: [] }
  return [equals, sign, percent].includes(keyCode) || constants[keyCode] ? state : emptyScienceState
}

function nextState(state: ScienceState, keyCode: number, label: string): ScienceState {
  if (keyCode === clear || keyCode === secondSetKey) return keyCode === clear ? emptyScienceState : state
  if (keyCode === backspace) return removeLast(state)
  if (keyCode === equals) return recorded(finish(state), keyCode)
  if (keyCode === sign) return recorded(changeEntry(state, toggleSign(state.showVal)), keyCode)
  if (keyCode === percent) return recorded(changeEntry(state, String(evaluate(`${state.showVal} / 100`))), keyCode)
  if (constants[keyCode]) {
    return recorded({ ...emptyScienceState, showVal: roundResult(evaluate(constants[keyCode])), isResetShowVal: true }, keyCode)
  }
  if (unaryOperate[keyCode]) return recorded(applyFunction(state, unaryOperate[keyCode]), keyCode)
  if (binaryOperate[keyCode]) return recorded(startOperation(state, keyCode), keyCode)
  return recorded(keyCode === point ? addPoint(state) : addCharacter(state, label), keyCode)
}

function recorded(state: ScienceState, keyCode: number): ScienceState {
  return { ...state, keyHistory: [...state.keyHistory, keyCode] }
}

function showsResult(state: ScienceState): boolean {
  return state.showExpressionList.at(-1) === '='
}

/** Whether the calculation ends in an operand, so that the entry is that operand and not a new one. */
function endsInOperand({ showExpressionList }: ScienceState): boolean {
  const last = showExpressionList.at(-1)
  return last !== undefined && !operators.has(last) && last !== '='
}

/** The function behind the last piece, as long as nothing has changed its value since. */
function isChained(state: ScienceState): boolean {
  return endsInOperand(state) && unaryOperate[state.keyHistory.at(-1) ?? 0] !== undefined
}

/** Puts an operand at the end of the calculation; a changed entry takes the place of the one it came from. */
function place(state: ScienceState, evaluated: string, shown: string): ScienceState {
  const kept = endsInOperand(state) ? -1 : undefined
  return {
    ...state,
    expressionList: [...state.expressionList.slice(0, kept), evaluated],
    showExpressionList: [...state.showExpressionList.slice(0, kept), shown],
  }
}

function placeEntry(state: ScienceState): ScienceState {
  return isChained(state) ? state : place(state, state.showVal, state.showVal)
}

function changeEntry(state: ScienceState, showVal: string): ScienceState {
  return { ...state, showVal }
}

function removeLast(state: ScienceState): ScienceState {
  return state.showVal === '0' ? state : { ...state, showVal: shorten(state.showVal), isResetShowVal: false }
}

function addPoint(state: ScienceState): ScienceState {
  if (state.isResetShowVal) return { ...state, showVal: '0.', isResetShowVal: false }
  return state.showVal.includes('.') ? state : changeEntry(state, `${state.showVal}.`)
}

function addCharacter(state: ScienceState, label: string): ScienceState {
  const { showVal, isResetShowVal } = state
  if (isResetShowVal || showVal === '0') return { ...state, showVal: label, isResetShowVal: false }
  return showVal.length > longestEntry ? state : changeEntry(state, showVal + label)
}

function applyFunction(state: ScienceState, { evaluated, shown }: UnaryKey): ScienceState {
  const chained = isChained(state)
  const operand = chained ? state.expressionList.at(-1)! : state.showVal
  const shownOperand = chained ? state.showExpressionList.at(-1)! : state.showVal
  const placed = place(state, evaluated(operand), shown(shownOperand))
  return { ...placed, showVal: roundResult(evaluate(placed.expressionList.at(-1)!)), isResetShowVal: true }
}

function startOperation(state: ScienceState, keyCode: number): ScienceState {
  const { evaluated, shown } = binaryOperate[keyCode]!
  const placed = placeEntry(state)
  const running = placed.expressionList.join('')
  // Inside open brackets there is no value yet to show.
  const showsValue = keyCode !== power && state.showExpressionList.length > 1 && openBrackets(running) === 0
  return {
    ...placed,
    showVal: showsValue ? String(evaluate(running)) : state.showVal,
    expressionList: [...placed.expressionList, evaluated],
    showExpressionList: [...placed.showExpressionList, shown],
    isResetShowVal: true,
  }
}

function finish(state: ScienceState): ScienceState {
  if (showsResult(state) || !state.expressionList.length) return state
  const placed = placeEntry(state)
  const expression = placed.expressionList.join(' ')
  const closing = ')'.repeat(Math.max(0, openBrackets(expression)))
  return {
    ...placed,
    showVal: String(evaluate(expression + closing)),
    showExpressionList: [...placed.showExpressionList, '='],
    isResetShowVal: true,
  }
}

function openBrackets(expression: string): number {
  return expression.split('(').length - expression.split(')').length
}

/** Results keep some twelve characters: the square root of 2 is 1.41421356237. */
export function roundResult(value: number): string {
  const text = String(value)
  if (text.length <= 12 || !Number.isFinite(value)) return text
  const decimals = 12 - String(Math.floor(value)).length
  return String(decimals > 0 ? Number(value.toFixed(decimals)) : Math.round(value))
}

export function scienceHistory({ showExpressionList }: ScienceState): string {
  return showExpressionList.join(' ')
}
