/*
 * Builds the endpoints that add, edit and delete documents, and turns the JSON text they are sent
 * into rows. Edit and delete first go through open, which yields either the row or the refusal to
 * send back. Add and edit then let written fill a row, ask the kind whether it refuses the result,
 * and touch the stored data only after that. Malformed input throws Misuse on the way, before
 * anything is stored.
 */
import type { Business } from '../business/business.ts'
import { dayCode } from '../business/calendar.ts'
import type { Staff } from '../business/staff.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../http/endpoints.ts'
import type { DocumentKind, Save } from './kind.ts'
import { find, numberOf, unknownNumber } from './reading.ts'

type Row = Record<string, unknown>

/** The number after all those before it: SR2606180007 follows SR2606170006. */
export function nextNumber(business: Business, numbers: string[], prefix: string): string {
  // Skips the prefix and the six characters of the day, so SR2606170006 gives "0006" and thus 6.
  // The count runs on across days instead of starting again each morning. Without earlier numbers
  // it begins at 0001, and after 9999 it simply grows to five digits.
  const running = numbers.filter((one) => one.startsWith(prefix)).map((one) => Number(one.slice(prefix.length + 6)))
  return prefix + dayCode(business.now()) + String(Math.max(0, ...running) + 1).padStart(4, '0')
}

/** The endpoints that add, edit and delete documents. One that is locked or approved is changed no more. */
export function savingEndpoints<T extends object>(kind: DocumentKind<T>, business: Business): Endpoint[] {
  const { add, edit, delete: remove, fresh } = kind.saves ?? {}
  const rows = () => business.all(kind.rows)

  /** The document with this number, unless it is settled: then why it isn't to be had. */
  const open = (number: string, doing: string) => {
    const row = find(kind, business, number)
    // One set flag among the kind's toggles is enough to settle a document, and the first one
    // found names the reason.
    const settled = row && kind.toggles?.find((toggle) => row[toggle.flag])
    if (!row) return unknownNumber(kind.title, number)
    return settled ? refused(`${kind.title}[${number}]已经${settled.name}，不能${doing}！`) : { row }
  }

  return [
    ...(add && fresh
      ? [
          post(add.path, parametersOf(add), (fields, me) => {
            // The new row stays outside the list until the kind has had its chance to refuse it,
            // so a refusal adds nothing.
            const row = written(kind, add, fresh(business, me), fields, business, me, true)
            const reason = kind.saves?.refuses?.(row, business)
            if (reason) return refused(reason)
            rows().unshift(row)
            return ok(add.answers?.(row), `${kind.title}[${numberOf(kind, row)}]添加成功！`)
          }),
        ]
      : []),
    ...(edit
      ? [
          post(edit.path, parametersOf(edit), (fields, me) => {
            // Read from the master as it was sent, before fills renames anything, so edit.by has
            // to be the sender's spelling of the field.
            const number = String(masterIn(fields, edit)[edit.by ?? kind.key])
            const found = open(number, '修改')
            if (!('row' in found)) return found
            // Works on a shallow copy, so a refusal leaves the fields of the stored row as they
            // were. Nested arrays and objects are still shared with it, and code that fills the
            // copy must replace them rather than change them in place.
            const row = written(kind, edit, { ...found.row }, fields, business, me)
            const reason = kind.saves?.refuses?.(row, business)
            if (reason) return refused(reason)
            // Copies into the stored object instead of replacing it, so the list and whoever else
            // holds the row see the change.
            Object.assign(found.row, row)
            return ok(edit.answers?.(found.row), `${kind.title}[${number}]修改成功！`)
          }),
        ]
      : []),
    ...(remove
      ? [
          post(remove.path, [remove.by], (fields) => {
            const number = fields[remove.by] ?? ''
            const found = open(number, '删除')
            if (!('row' in found)) return found
            rows().splice(rows().indexOf(found.row), 1)
            return ok(null, `${kind.title}[${number}]删除成功！`)
          }),
        ]
      : []),
  ]
}

/**
 * A trailing [] only marks a master that is sent inside an array; it is no part of the parameter's
 * name.
 */
const parametersOf = <T>({ master, lines, sends }: Save<T>) => [
  master.replace('[]', ''),
  ...Object.keys(lines ?? {}),
  ...(sends ?? []),
]

/**
 * Fills the given row in place and returns it. A kind with its own takes does all of the filling
 * itself, without the type checks and completes below; otherwise fields are copied by name.
 */
function written<T extends object>(
  { key, saves }: DocumentKind<T>,
  save: Save<T>,
  row: T,
  fields: Record<string, string>,
  business: Business,
  me: Staff,
  isNew = false,
): T {
  const sent = spelled(masterIn(fields, save), save)
  if (saves?.takes) {
    const lines = Object.keys(save.lines ?? {}).map((parameter) => [parameter, arrayIn(fields, parameter)])
    saves.takes(row, { master: sent, lines: Object.fromEntries(lines) }, business)
    return row
  }
  // A fresh row serves as the pattern for names and types, for an edit too; it isn't the row being
  // filled.
  const known = saves?.fresh(business, me) as Row
  const master = typedLike(known, sent)
  // Numbers, dates and names that a new one lacks are the server's own; a change takes over whatever is sent.
  const given = Object.entries(master).filter(
    ([name, value]) => name !== key && !(isNew && isEmpty(value) && known[name]),
  )
  // If a new document sends an empty date and the fresh row has one, the fresh date stays; in an
  // edit the same empty text overwrites the old date. The key is never taken from the request
  // here.
  Object.assign(row, Object.fromEntries(given))
  for (const [parameter, array] of Object.entries(save.lines ?? {})) {
    const lines = arrayIn(fields, parameter)
    Object.assign(row, {
      [array]: saves?.freshLine ? lines.map((line) => typedLike(saves.freshLine as Row, line)) : lines,
    })
  }
  // Comes last because it may need both the master's fields and the lines in place.
  saves?.completes?.(row, business)
  return row
}

/** The master as the row spells its fields. */
function spelled<T>(master: Row, { keys, fills }: Save<T>): Row {
  // Where keys are given, the sent names must match them exactly, neither more nor fewer; renaming
  // happens only after that check.
  const names = Object.keys(master)
  const unknown = keys && names.filter((name) => !keys.includes(name))
  const missing = keys?.filter((name) => !names.includes(name))
  if (unknown?.length) throw new Misuse(`the master has no "${unknown}"`)
  if (missing?.length) throw new Misuse(`the master lacks "${missing}"`)
  return Object.fromEntries(Object.entries(master).map(([name, value]) => [fills?.[name] ?? name, value]))
}

const isEmpty = (value: unknown) => value === '' || value === null

/** A record with the types that its fields have on the server, which takes numbers as text as well. */
function typedLike(known: Row, record: Row): Row {
  const typed = Object.entries(record).map(([name, value]) => {
    if (!(name in known)) throw new Misuse(`there is no field "${name}"`)
    if (typeof known[name] !== 'number' || typeof value === 'number') return [name, value]
    // "12.5" becomes 12.5, null and empty text become 0, and "abc" is turned down.
    const number = Number(value ?? 0)
    if (Number.isNaN(number)) throw new Misuse(`the field "${name}" takes a number, not "${value}"`)
    return [name, number]
  })
  return Object.fromEntries(typed)
}

function masterIn<T>(fields: Record<string, string>, { master }: Save<T>): Row {
  // Only the first record of the array counts; an empty array gives a master without fields.
  if (master.endsWith('[]')) return arrayIn(fields, master.slice(0, -2))[0] ?? {}
  const value = jsonIn(fields, master)
  if (typeof value !== 'object' || value === null || Array.isArray(value)) throw new Misuse(`${master} is no record`)
  return value as Row
}

function arrayIn(fields: Record<string, string>, name: string): Row[] {
  const value = jsonIn(fields, name)
  if (!Array.isArray(value)) throw new Misuse(`${name} is no array`)
  return value
}

function jsonIn(fields: Record<string, string>, name: string): unknown {
  try {
    // An absent parameter is parsed as empty text, which is not valid JSON, so it ends in the same
    // Misuse as broken text.
    return JSON.parse(fields[name] ?? '')
  } catch {
    throw new Misuse(`${name} is no JSON text`)
  }
}
