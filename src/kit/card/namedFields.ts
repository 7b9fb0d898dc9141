import { type Field, field, type Key } from './field'

/** Fields that a business has named itself, by their titles and values: those where there is something to say. */
export const namedFields = <R>(record: R, pairs: readonly (readonly [title: Key<R>, value: Key<R>])[]): Field<R>[] =>
  pairs.flatMap(([title, value]) => (record[title] && record[value] ? field(String(record[title]), value) : []))
