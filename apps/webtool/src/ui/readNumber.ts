/**
 * A number as people write and paste it, given as digits with a point. Comma and point change their roles between
 * languages, and a teacher may write in another one than the page's: the number's own form decides, and the language
 * only where that leaves two readings, as "1.234" does.
 */
export function readNumber(text: string, language = document.documentElement.lang): string {
  const written = text
    .replace(/\p{Cf}/gu, '')
    .trim()
    // Persian keyboards lack the decimal sign, so that many write a slash.
    .replace(/(?<=[۰-۹])\/(?=[۰-۹])/g, ',')
    .replace(/\p{Nd}/gu, latinDigit)
    .replace(/[．。]/g, '.')
    .replace(/[，،٫]/g, ',')
    .replace(/[−–－]/g, '-')
  // So do sheets show large numbers in narrow columns.
  const power = /^(-?\d+)[.,]?(\d*)(e[+-]\d+)$/i.exec(written)
  if (power) return String(Number(`${power[1]}.${power[2]}${power[3]}`))
  // A minus stays before a number: it is cold in winter.
  const sign = /^-.*\d/.test(written) ? '-' : ''
  // A sign that no digit follows belongs to a word, as in "No. 5".
  return sign + placePoint(written.replace(/[^\d.,]|[.,](?!\d)/g, ''), language)
}

function placePoint(number: string, language: string): string {
  const signs = number.replace(/\d/g, '')
  const isMixed = signs.includes('.') && signs.includes(',')
  const isGrouped = /^[1-9]\d{0,2}([.,]\d{2,3})*[.,]\d{3}$/.test(number) && (signs.length > 1 || signs === groupSign(language))
  const point = isMixed ? Math.max(number.lastIndexOf('.'), number.lastIndexOf(',')) : isGrouped ? -1 : number.search(/[.,]/)
  return point < 0 ? digits(number) : `${digits(number.slice(0, point))}.${digits(number.slice(point))}`
}

const digits = (part: string) => part.replace(/\D/g, '')

/** What parts the thousands: a comma, a point, or something that is no sign here. */
function groupSign(language: string): string | undefined {
  return /[.,]/.exec(new Intl.NumberFormat(language || undefined).format(1_234_567))?.[0]
}

/** Every script has its ten digits in a row, beginning with zero. */
function latinDigit(digit: string): string {
  let before = digit.codePointAt(0)!
  while (/\p{Nd}/u.test(String.fromCodePoint(before - 1))) before--
  return String((digit.codePointAt(0)! - before) % 10)
}
