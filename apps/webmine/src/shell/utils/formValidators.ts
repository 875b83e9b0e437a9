/** Form rules by the kit's convention: they call back with nothing, or with an error that holds the message. */

interface Rule {
  /**
   * Takes the place of the built-in message in `optional`; validators made by `always` ignore it.
   */
  errorMsg?: string
  regExp?: RegExp
}

type Validator = (rule: Rule, value: string | undefined, done: (error?: Error) => void) => void

/**
 * None has the `g` flag: with it `test` would remember its position, and the same value could pass
 * once and fail the next time.
 */
const patterns = {
  number: /^-?\d+(\.\d+)?$/,
  letter: /^[A-Za-z]+$/,
  letterAndNumber: /^[A-Za-z0-9]+$/,
  mobilePhone: /^1[3-9]\d{9}$/,
  letterStartNumberIncluded: /^[A-Za-z][A-Za-z0-9]*$/,
  noChinese: /^[^\u4E00-\u9FA5]*$/,
  chinese: /^[\u4E00-\u9FA5]*$/,
  email: /^[\w.-]+@(\w+\.)+[A-Za-z0-9]{2,3}$/,
  url: /(https?|ftp|file):\/\/[-A-Za-z0-9+&@#/%?=~_|!:,.;]+[-A-Za-z0-9+&@#/%=~_|]/,
}

/** An empty field is another rule's affair. */
function optional(pattern: RegExp, message: string): Validator {
  // An empty value passes before the pattern is tried: `number` accepts '' although its pattern
  // wants a digit.
  return ({ errorMsg }, value, done) => (!value || pattern.test(value) ? done() : done(new Error(errorMsg || message)))
}

/**
 * For checks that an empty field must face, too. A missing value is tested as '', so `checkSpace`
 * refuses it for want of a last character that is no space.
 */
function always(isValid: (value: string) => boolean, message: string): Validator {
  return (_rule, value = '', done) => (isValid(value) ? done() : done(new Error(message)))
}

/**
 * Narrower than `patterns.mobilePhone`: 14012345678 matches there but not here, where 14 needs a
 * digit from 5 to 9 behind it.
 */
const phoneNumber = /^1(3\d|4[5-9]|5[0-35-9]|6[2567]|7[0-8]|8\d|9[0-35-9])\d{8}$/

export const formValidators = {
  validatorNameCn: optional(/^[\u4E00-\u9FA5\w]*$/, '请输入中文、英文、数字包括下划线'),
  validatorCapital: optional(/^[A-Z_]*$/, '请输入大写英文、下划线'),
  validatorLowercase: optional(/^[a-z_]*$/, '请输入小写英文、下划线'),
  validatorLower: optional(/^[a-z]*$/, '请输入小写英文'),
  checkSpace: always((value) => /\S$/.test(value), '请输入非空格信息'),
  /** A masked number has been checked before. */
  validatePhone: always((value) => value.includes('****') || phoneNumber.test(value), '请输入合法手机号'),
  number: optional(patterns.number, '包含非数字字符'),
  letter: optional(patterns.letter, '包含非字母字符'),
  letterAndNumber: optional(patterns.letterAndNumber, '只能输入字母或数字'),
  mobilePhone: optional(patterns.mobilePhone, '手机号码格式有误'),
  letterStartNumberIncluded: optional(patterns.letterStartNumberIncluded, '必须以字母开头，可包含数字'),
  noChinese: optional(patterns.noChinese, '不可输入中文字符'),
  chinese: optional(patterns.chinese, '只能输入中文字符'),
  email: optional(patterns.email, '邮箱格式有误'),
  url: optional(patterns.url, 'URL格式有误'),
  // The pattern comes with the rule at each call. Without one, `/^/` matches any text, so every
  // value passes.
  regExp: (rule: Rule, value: string | undefined, done: (error?: Error) => void) =>
    optional(rule.regExp ?? /^/, 'invalid value')(rule, value, done),
}
