/*
 * Reckons arithmetic text without running it as JavaScript: jsep parses it into a tree, and
 * `valueOf` walks that tree down to its numbers. The grammar is set up once, when the module
 * loads, and reduced to the operators in `operations`. Anything outside the listed operators,
 * constants and functions throws, and both calculators rely on this to ignore a key that makes no
 * sense.
 */
import jsep, { type Expression } from 'jsep'

// Cleared first, or jsep's own operators, such as `%`, would still parse and find no entry in
// `operations`.
jsep.removeAllBinaryOps()
jsep.removeAllUnaryOps()
jsep.addUnaryOp('-')
jsep.addUnaryOp('+')
for (const operator of ['+', '-']) jsep.addBinaryOp(operator, 1)
for (const operator of ['*', '/']) jsep.addBinaryOp(operator, 2)
// Groups from the right: 2 ^ 3 ^ 2 is 2 ^ 9 = 512.
jsep.addBinaryOp('^', 3, true)

const operations: Record<string, (left: number, right: number) => number> = {
  '+': (left, right) => left + right,
  '-': (left, right) => left - right,
  '*': (left, right) => left * right,
  '/': (left, right) => left / right,
  '^': (left, right) => left ** right,
}

/**
 * Angles are radians here; `scienceCalculator` converts degrees in the expression it builds.
 */
const functions: Record<string, (value: number) => number> = {
  sin: Math.sin,
  cos: Math.cos,
  tan: Math.tan,
  asin: Math.asin,
  acos: Math.acos,
  atan: Math.atan,
  sqrt: Math.sqrt,
  cbrt: Math.cbrt,
  cube: (value) => value ** 3,
  log10: Math.log10,
  log: Math.log,
  factorial,
}

/**
 * Results return as text, so "Infinity" and "NaN" must be readable as operands.
 */
const constants: Record<string, number> = { pi: Math.PI, e: Math.E, Infinity: Number.POSITIVE_INFINITY, NaN: Number.NaN }

/** The value of an arithmetic expression; throws on a text that is none. A sign belongs to its number: -3 ^ 2 is 9. */
export function evaluate(expression: string): number {
  return valueOf(jsep(expression))
}

function valueOf(node: Expression): number {
  const { type, operator, value, name } = node as { type: string; operator: string; value: unknown; name: string }
  if (type === 'Literal' && typeof value === 'number') return value
  if (type === 'Identifier' && Object.hasOwn(constants, name)) return constants[name]!
  if (type === 'UnaryExpression') {
    const argument = valueOf(node.argument as Expression)
    return operator === '-' ? -argument : argument
  }
  if (type === 'BinaryExpression') return operations[operator]!(valueOf(node.left as Expression), valueOf(node.right as Expression))
  if (type === 'CallExpression') {
    const called = (node.callee as { name?: string }).name ?? ''
    const [argument, ...more] = node.arguments as Expression[]
    // Own names only, so that an inherited one such as `toString` is not called; exactly one
    // argument is accepted.
    if (Object.hasOwn(functions, called) && argument && !more.length) return functions[called]!(valueOf(argument))
  }
  throw new Error('Not an arithmetic expression')
}

/** Of whole numbers exact, of others by the gamma function's series. */
function factorial(value: number): number {
  if (value < 0) return Number.NaN
  // 171! is beyond the largest double.
  if (value > 170) return Number.POSITIVE_INFINITY
  if (!Number.isInteger(value)) return gamma(value + 1)
  // For 0 and 1 the loop does not run and the product stays 1.
  let product = 1
  for (let factor = 2; factor <= value; factor++) product *= factor
  return product
}

const lanczos = [
  0.99999999999980993, 676.5203681218851, -1259.1392167224028, 771.32342877765313,
  -176.61502916214059, 12.507343278686905, -0.13857109526572012, 9.9843695780195716e-6, 1.5056327351493116e-7,
]

/**
 * Gamma of n + 1 is n!, hence the caller's added 1: 0.5! is gamma(1.5), about 0.886. The argument
 * is above 1 for every number that `factorial` passes.
 */
function gamma(value: number): number {
  const shifted = value - 1
  const sum = lanczos.reduce((total, coefficient, index) => (index ? total + coefficient / (shifted + index) : coefficient), 0)
  const base = shifted + 7.5
  return Math.sqrt(2 * Math.PI) * base ** (shifted + 0.5) * Math.exp(-base) * sum
}
