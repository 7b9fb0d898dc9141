/**
 * Fields that a form doesn't show: a changed record keeps its own. What stands here is for new ones, and for what the
 * record lacks. Servers tell some fields in other letters than they take them.
 */
export function kept<T extends object>(stored: object | undefined, otherwise: T): T {
  const told = Object.entries(stored ?? {})
  const tellOf = (wanted: string) =>
    told.find(([name]) => name === wanted) ?? told.find(([name]) => name.toLowerCase() === wanted.toLowerCase())
  const fields = Object.entries(otherwise).map(([name, value]) => [name, tellOf(name)?.[1] ?? value])
  return Object.fromEntries(fields) as T
}
