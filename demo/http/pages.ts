/*
 * Cuts rows to one page: "2" of "10" gives indexes 10 to 19, and a page past the end is empty.
 */
import { Misuse } from './endpoints.ts'

/** One page of rows; pages count from 1. */
export function pageOf<R>(rows: R[], page: string | undefined, size: string | undefined): R[] {
  const [index, length] = [Number(page), Number(size)]
  if (!(Number.isInteger(index) && index >= 1 && length >= 1)) throw new Misuse(`page "${page}" of "${size}" rows`)
  return rows.slice((index - 1) * length, index * length)
}
