/**
 * Real servers send null for some empty texts and lists, and 1 or "1" for a flag that is set. The demo does so now and
 * then, always in the same fields of the same endpoints, so that every screen is tried with them.
 */
export function withOddValues(path: string, value: unknown, field = 'data'): unknown {
  if (Array.isArray(value))
    return value.length || !isOdd(path, field) ? value.map((one) => withOddValues(path, one, field)) : null
  if (typeof value === 'object' && value !== null)
    return Object.fromEntries(Object.entries(value).map(([name, one]) => [name, oddly(path, name, one)]))
  return value
}

function oddly(path: string, field: string, value: unknown): unknown {
  if (value === '') return isOdd(path, field) ? null : value
  if (value === true && isOdd(path, field)) return field.length % 2 ? 1 : '1'
  return withOddValues(path, value, field)
}

/** True for one field in four. */
const isOdd = (path: string, field: string) =>
  [...path, ...field].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7) % 4 === 0

/** Words, names, phone numbers and days: whatever isn't a code that a record is known by. */
const isSaid = (text: string) => /[^\w.-]|^1\d{10}$|^\d{4}-\d\d/.test(text)

/**
 * How an old server tells the same: null for whatever is empty, numbers as text, 1 for what is true and "0" for what isn't.
 * One whose people fill in nothing but what they have to says null for words, names and days as well.
 */
export function asOldServer(value: unknown, isBare = false): unknown {
  if (typeof value === 'boolean') return value ? 1 : '0'
  if (typeof value === 'number') return String(value)
  if (typeof value === 'string') return value === '' || (isBare && isSaid(value)) ? null : value
  if (Array.isArray(value)) return value.length ? value.map((one) => asOldServer(one, isBare)) : null
  if (value === null || typeof value !== 'object') return value
  return Object.fromEntries(Object.entries(value).map(([name, one]) => [name, asOldServer(one, isBare)]))
}
