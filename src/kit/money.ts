/** A number as plain digits, whatever its size. */
const digitsOf = (value: number | string) => {
  const text = String(value).trim()
  return /e/i.test(text) ? Number(text).toFixed(20) : text
}

/**
 * Rounds the decimal number that is written, not the binary fraction that a computer keeps of it: 1.005 becomes 1.01.
 * A tie goes away from zero. What isn't a number counts as 0.
 */
export function roundDecimal(value: number | string, places: number): string {
  const read = /^([-+]?)(\d*)\.?(\d*)$/.exec(digitsOf(value))
  const [, sign = '', whole = '', fraction = ''] = read ?? []
  const scaled = BigInt(`0${whole}${fraction.padEnd(places + 1, '0').slice(0, places + 1)}`)
  const digits = ((scaled + 5n) / 10n).toString().padStart(places + 1, '0')
  const cut = digits.length - places
  const minus = sign === '-' && /[1-9]/.test(digits) ? '-' : ''
  return minus + digits.slice(0, cut) + (places ? `.${digits.slice(cut)}` : '')
}

/** A value from the server with as many decimals as the screen shows. */
export const toFiexds = (value: number | string | null | undefined, places: number | string) =>
  roundDecimal(value ?? 0, Number.parseInt(String(places), 10))

/** The cents of a written price, to be shown apart. */
export const subStr = (value: string, length: number | string) => {
  const start = value.indexOf('.') + 1
  return value.slice(start, start + Number.parseInt(String(length), 10))
}
