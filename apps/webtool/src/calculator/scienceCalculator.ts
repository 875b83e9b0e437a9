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
  /** The entry is the value of the last piece, as a function left it. */
  isPlaced: boolean
}

export const emptyScienceState: ScienceState = {
  showVal: '0',
  expressionList: [],
  showExpressionList: [],
  isResetShowVal: false,
  isPlaced: false,
}

interface UnaryKey {
  evaluated(operand: string): string
  shown(operand: string): string
}

const call = (name: string, label = name): UnaryKey => ({
  evaluated: (operand) => `${name}(${operand})`,
  shown: (operand) => `${label}(${withoutBrackets(operand)})`,
})
const ofDegrees = (name: string): UnaryKey => ({ ...call(name), evaluated: (operand) => `${name}((${operand} * pi) / 180)` })
const toDegrees = (name: string): UnaryKey => ({ ...call(name), evaluated: (operand) => `${name}(${operand}) * (180 / pi)` })

/** What is shown as a function's operand needs no second pair. */
function withoutBrackets(operand: string): string {
  return operand.startsWith('(') && operand.endsWith(')') ? operand.slice(1, -1) : operand
}

const unaryOperate: Record<number, UnaryKey> = {
  1: { ...call('sqr'), evaluated: (operand) => `(${operand}) ^ 2` },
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
const times = 20
const binaryOperate: Record<number, { evaluated: string; shown: string }> = {
  [power]: { evaluated: '^', shown: '^' },
  15: { evaluated: '/', shown: '÷' },
  [times]: { evaluated: '*', shown: '×' },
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

/** Behind a bracket these keys are functions of all that stands in it; else they change the entry. */
const bracketOperate: Record<number, UnaryKey> = {
  [sign]: { evaluated: (operand) => `-${operand}`, shown: (operand) => `-${operand}` },
  [percent]: { evaluated: (operand) => `${operand} / 100`, shown: (operand) => `${operand}%` },
}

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
  if (keyCode === clear) return emptyScienceState
  if (keyCode === secondSetKey) return state
  if (keyCode === backspace) return removeLast(state)
  if (keyCode === equals) return finish(state)
  const unary = unaryOperate[keyCode] ?? (state.showVal.endsWith(')') ? bracketOperate[keyCode] : undefined)
  if (unary) return applyFunction(state, unary)
  if (keyCode === sign) return changeNumber(state, toggleSign)
  if (keyCode === percent) return changeNumber(state, (number) => String(evaluate(`${number} / 100`)))
  if (constants[keyCode]) return { ...emptyScienceState, showVal: roundResult(evaluate(constants[keyCode])), isResetShowVal: true }
  if (binaryOperate[keyCode]) return startOperation(state, keyCode)
  if (label === ')') return closeBracket(state)
  // As in 2(3 + 4).
  if (label === '(' && isOperand(state)) return addCharacter(startOperation(state, times), label)
  // As in (1 + 2)3.
  if (state.showVal.endsWith(')')) return nextState(startOperation(state, times), keyCode, label)
  return keyCode === point ? addPoint(state) : addCharacter(state, label)
}

function showsResult(state: ScienceState): boolean {
  return state.showExpressionList.at(-1) === '='
}

/** Whether the calculation ends in an operand, so that the entry is that operand and not a new one. */
function endsInOperand({ showExpressionList }: ScienceState): boolean {
  const last = showExpressionList.at(-1)
  return last !== undefined && !operators.has(last) && last !== '='
}

function startsEntry({ showVal, isResetShowVal }: ScienceState): boolean {
  return isResetShowVal || showVal === '0'
}

/** Whether the entry is still the one before the last operation. */
function awaitsOperand({ showExpressionList, isResetShowVal }: ScienceState): boolean {
  return isResetShowVal && operators.has(showExpressionList.at(-1)!)
}

/** Whether the entry is a number to reckon with, and not the one before an operation, a bare bracket or the first 0. */
function isOperand(state: ScienceState): boolean {
  return state.isResetShowVal ? !awaitsOperand(state) : state.showVal !== '0' && !state.showVal.endsWith('(')
}

/** Puts the entry at the end of the calculation. A changed one takes the place of the value that it came from. */
function placeEntry(state: ScienceState): ScienceState {
  const { showVal, expressionList, showExpressionList, isPlaced } = state
  if (isPlaced) return state
  const replaced = endsInOperand(state) ? showExpressionList.at(-1)! : ''
  const entry = openingBrackets(replaced) + showVal
  const kept = replaced ? -1 : undefined
  return {
    ...state,
    expressionList: [...expressionList.slice(0, kept), entry],
    showExpressionList: [...showExpressionList.slice(0, kept), entry],
  }
}

function openingBrackets(piece: string): string {
  return /^\(*/.exec(piece)![0]
}

/** The brackets before the number stay where they are. */
function changeNumber(state: ScienceState, change: (number: string) => string): ScienceState {
  const brackets = openingBrackets(state.showVal)
  const changed = { ...state, showVal: brackets + change(state.showVal.slice(brackets.length)), isPlaced: false }
  return awaitsOperand(state) ? placeEntry(changed) : changed
}

function removeLast(state: ScienceState): ScienceState {
  return state.showVal === '0' || awaitsOperand(state) ? state : { ...state, showVal: shorten(state.showVal), isResetShowVal: false, isPlaced: false }
}

function addPoint(state: ScienceState): ScienceState {
  if (state.isResetShowVal) return { ...state, showVal: '0.', isResetShowVal: false, isPlaced: false }
  return state.showVal.includes('.') ? state : { ...state, showVal: `${state.showVal}.` }
}

function addCharacter(state: ScienceState, label: string): ScienceState {
  const { showVal } = state
  if (startsEntry(state)) return { ...state, showVal: label, isResetShowVal: false, isPlaced: false }
  return showVal.length > longestEntry ? state : { ...state, showVal: showVal + label }
}

function closeBracket(state: ScienceState): ScienceState {
  const { showVal, expressionList, showExpressionList, isResetShowVal, isPlaced } = state
  const isOpen = openBrackets(expressionList.join('') + (isPlaced ? '' : showVal)) > 0
  if (!isOpen || !/[\d)]$/.test(showVal) || (isResetShowVal && !endsInOperand(state))) return state
  const closed = { ...state, showVal: `${showVal})` }
  if (!isPlaced) return closed
  return { ...closed, expressionList: closeLast(expressionList), showExpressionList: closeLast(showExpressionList) }
}

function closeLast(pieces: string[]): string[] {
  return [...pieces.slice(0, -1), `${pieces.at(-1)})`]
}

function applyFunction(state: ScienceState, { evaluated, shown }: UnaryKey): ScienceState {
  const { expressionList, showExpressionList } = placeEntry(state)
  const { piece, offset } = findOperand(expressionList)
  const operandOf = (pieces: string[], separator: string) => pieces.slice(piece).join(separator).slice(offset)
  // In brackets of its own, so that no operation beside it takes a part of it.
  const value = `(${evaluated(operandOf(expressionList, ''))})`
  const before = '('.repeat(offset)
  return {
    showVal: roundResult(evaluate(value)),
    expressionList: [...expressionList.slice(0, piece), before + value],
    showExpressionList: [...showExpressionList.slice(0, piece), before + shown(operandOf(showExpressionList, ' '))],
    isResetShowVal: true,
    isPlaced: true,
  }
}

/**
 * Where the last operand begins: a bracket with all that stands in it, or else the last number. Only opening brackets
 * stand before it in its piece, `offset` of them.
 */
function findOperand(pieces: string[]): { piece: number; offset: number } {
  const last = pieces.at(-1)!
  if (!last.endsWith(')')) return { piece: pieces.length - 1, offset: openingBrackets(last).length }
  let depth = 0
  for (let piece = pieces.length - 1; piece >= 0; piece--) {
    for (let offset = pieces[piece]!.length - 1; offset >= 0; offset--) {
      const character = pieces[piece]![offset]
      if (character === ')') depth += 1
      if (character === '(' && --depth === 0) return { piece, offset }
    }
  }
  throw new Error('No bracket was opened')
}

function startOperation(state: ScienceState, keyCode: number): ScienceState {
  const { evaluated, shown } = binaryOperate[keyCode]!
  if (awaitsOperand(state)) {
    return { ...state, expressionList: [...state.expressionList.slice(0, -1), evaluated], showExpressionList: [...state.showExpressionList.slice(0, -1), shown] }
  }
  const placed = placeEntry(state)
  const running = placed.expressionList.join('')
  // Throws where no operation can stand, as in "(×".
  evaluate(closeAll(`${running}${evaluated}1`))
  // Inside open brackets there is no value yet to show.
  const showsValue = keyCode !== power && state.showExpressionList.length > 1 && openBrackets(running) === 0
  return {
    ...placed,
    // Without its brackets: nothing could be typed behind a closed one.
    showVal: showsValue ? String(evaluate(running)) : state.showVal.replace(/[()]/g, '') || '0',
    expressionList: [...placed.expressionList, evaluated],
    showExpressionList: [...placed.showExpressionList, shown],
    isResetShowVal: true,
    isPlaced: false,
  }
}

function finish(state: ScienceState): ScienceState {
  if (showsResult(state) || !state.expressionList.length) return state
  const placed = placeEntry(state)
  return {
    ...placed,
    showVal: String(evaluate(closeAll(placed.expressionList.join(' ')))),
    showExpressionList: [...placed.showExpressionList, '='],
    isResetShowVal: true,
    isPlaced: false,
  }
}

function closeAll(expression: string): string {
  return expression + ')'.repeat(Math.max(0, openBrackets(expression)))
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
