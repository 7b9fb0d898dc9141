import type { Request } from '@/server/request'
import type { Column } from '../look/ReportTable.vue'

/** A table of figures, and what lies behind each of its rows. */
export interface Level<R> {
  columns: Column<R>[]
  // biome-ignore lint/suspicious/noExplicitAny: each table has rows of its own type
  behind?: Behind<R, any>
}

/** Rows that were asked for with the one above them that was tapped. */
export interface Below<R, Next> {
  row: R
  request: Request
  /** None as long as they haven't come. */
  rows: Next[]
}

export interface Behind<R, Next> extends Level<Next> {
  /** What the row above is known by when its table loads anew. */
  of: (row: R) => unknown
  request: (row: R) => Request
  /** Says whom the rows belong to, with something quiet beside it. */
  heading: (below: Below<R, Next>) => { text: string; note?: string }
}
