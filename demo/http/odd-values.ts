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
