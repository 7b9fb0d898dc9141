import type { Component } from 'vue'
import type { Action } from '../action/action'
import { dayOf } from '../dates'
import { textOf } from '../values'

/** The names of a record's fields, as the server spells them. */
export type Key<R> = Extract<keyof R, string>
/** A field's value, or what is worked out from the record; nothing takes the line away. */
export type Value<R> = Key<R> | ((record: R) => string | number | null | undefined)

/** A label and its value on a card or a detail. */
export interface Field<R> {
  label: string
  value: Value<R>
  /** Stands in place of an empty text. */
  empty?: string
  /** Money still due and the like, a value that leads, or a state: it waits, is refused or granted. */
  look?: 'red' | 'strong' | 'blue' | 'amber' | 'green'
  /** The day of a date and time. */
  date?: true
  /** Takes the full width, and isn't there when it is empty: a remark. */
  wide?: true
  /** Isn't there as long as nobody has filled it in. */
  filled?: true
  /** Has a line begin with it, such as what stood there before a change: what has become of it follows. */
  begins?: true
  /** Without it the line isn't there, such as for those who may not see what something costs. */
  when?: (record: R) => boolean
  /** What a tap on the value does, such as ringing a number. */
  does?: Action<R>
  /** Follows a value that can be tapped, and shows what for. */
  icon?: Component
}

export function field<R>(
  label: string,
  value: Value<R>,
  how: Omit<Field<NoInfer<R>>, 'label' | 'value'> = {},
): Field<R> {
  return { label, value, ...how }
}

/** What a field shows of a record; nothing where the line isn't there at all. */
export function shownValue<R>({ value, date, empty = '', filled, when }: Field<R>, record: R): string | undefined {
  if (when && !when(record)) return
  const worked = typeof value === 'function'
  const read = worked ? value(record) : record[value]
  if (worked && read === undefined) return
  // Servers put a T between a date and its time.
  const text = textOf(read).replace(/^(\d{4}-\d\d-\d\d)T/, '$1 ')
  if (filled && !text.trim()) return
  return (date ? dayOf(text) : text) || empty
}

/** What there is to show of these fields. What is nothing stays quiet, and so does what a change has left as it was. */
export function shownFields<R>(fields: Field<R>[], record: R) {
  return fields.flatMap((field, index) => {
    const value = shownValue(field, record)
    if (value === undefined) return []
    const before = fields[index - 1]
    const isSame = !!field.look && !!before?.begins && shownValue(before, record) === value
    const isQuiet = isSame || value === field.empty || Number(value) === 0
    return [{ ...field, value, look: isQuiet ? ('quiet' as const) : field.look }]
  })
}

/** A name that a business has given, without its colon: the layout tells what belongs together. */
export const plainLabel = (label: string) => label.replace(/\s*[:：]\s*$/, '')
