import { type Field, field, type Key, plainLabel } from './field'

export type Six<Name extends string, T = string> = { [K in `${Name}${1 | 2 | 3 | 4 | 5 | 6}`]: T }

/** The six fields of a line of goods that a business uses as it likes. */
export type OwnFields<T = string> = Six<'fUserDesc', T>
/** What the business calls them. */
export type OwnFieldTitles<T = string> = Six<'fuserDesctitle', T>

/** The six that every line of goods has: their titles, and what a line says there. */
export const ownFields = [
  ['fuserDesctitle1', 'fUserDesc1'],
  ['fuserDesctitle2', 'fUserDesc2'],
  ['fuserDesctitle3', 'fUserDesc3'],
  ['fuserDesctitle4', 'fUserDesc4'],
  ['fuserDesctitle5', 'fUserDesc5'],
  ['fuserDesctitle6', 'fUserDesc6'],
] as const

/** Fields that a business has named itself, by their titles and values: those where there is something to say. */
export const namedFields = <R>(record: R, pairs: readonly (readonly [title: Key<R>, value: Key<R>])[]): Field<R>[] =>
  pairs.flatMap(([title, value]) =>
    record[title] && record[value] ? field(plainLabel(String(record[title])), value) : [],
  )
