/** The keys of the money keyboard, by the names that a keyboard on a desk gives them. */
export type MoneyKey = '0' | '1' | '2' | '3' | '4' | '5' | '6' | '7' | '8' | '9' | '.' | '-' | 'Backspace'

export const isMoneyKey = (key: string): key is MoneyKey => /^([-0-9.]|Backspace)$/.test(key)

/** An amount while it is typed: what the field shows, and what has been typed since the keyboard opened. */
export interface Typing {
  shown: string
  typed: string
}

const longest = 99

/**
 * What a key makes of an amount. The first digit replaces what stood there, the first delete shortens it. An amount has
 * one point and at most two decimals, or as many as are given. The minus turns it over.
 */
export function press({ shown, typed }: Typing, key: MoneyKey, decimals = 2): Typing {
  const next = (text: string) => ({ shown: text.slice(0, longest), typed: text.slice(0, longest) })
  if (key === 'Backspace') return shown ? next(shown.slice(0, -1)) : { shown, typed }
  if (key === '-') return next(shown.startsWith('-') ? shown.slice(1) : `-${shown}`)
  if (key === '.') return typed.includes('.') || !decimals ? { shown, typed } : next(`${typed || '0'}.`)
  if (typed === '') return next(key === '0' && decimals ? '0.' : key)
  if (/^-?0$/.test(typed)) return next(typed.replace('0', key))
  const written = typed.split('.')[1]?.length ?? 0
  return decimals && written >= decimals ? { shown, typed } : next(typed + key)
}
