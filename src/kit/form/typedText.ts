import { digitsOf, plainMobile } from '@/phone/numbers'
import type { TypedRow } from './definition'

/** A text field as it stands: what is in it, and where the cursor is. */
export interface Typed {
  text: string
  cursor: number
}
type Takes = Pick<TypedRow<never>, 'as' | 'most'>

/** What a field takes of something that is typed or pasted, beside what stands there already. */
function taken({ as, most }: Takes, text: string, beside: string) {
  if (as === 'area') return text
  if (as !== 'digits' && as !== 'number') {
    const line = text.replace(/[\r\n]+/g, '')
    return as === 'phone' ? plainMobile(line) : line
  }
  // Figures from a Chinese keyboard are as wide as letters.
  const plain = text.normalize('NFKC')
  if (as === 'digits') return most === 11 ? digitsOf(plain) : plain.replace(/\D/g, '')
  const [whole = '', ...decimals] = plain.replace(/[^\d.]/g, '').split('.')
  return decimals.length && !beside.includes('.') ? `${whole}.${decimals.join('')}` : whole + decimals.join('')
}

/**
 * What becomes of a field that somebody types or pastes into. Only what they put in is cleaned, and then cut where it is
 * too long: what a record brought along stays as it was, whatever the field would take by now.
 */
export function typeInto(before: string, { text, cursor }: Typed, takes: Takes): Typed {
  const { most = Number.POSITIVE_INFINITY } = takes
  const rest = text.slice(cursor)
  const typed = text.slice(0, cursor)
  let same = 0
  while (same < typed.length && typed[same] === before[same]) same++
  const start = typed.slice(0, same)
  const room = Math.max(most, before.length) - start.length - rest.length
  const added = taken(takes, typed.slice(same), start + rest).slice(0, Math.max(0, room))
  return { text: start + added + rest, cursor: start.length + added.length }
}

/** A number that is left with a point at its end, or nothing behind its sign, was never finished. */
export const finished = (amount: string) => amount.replace(/\.$/, '').replace(/^-$/, '')
