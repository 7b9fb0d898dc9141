import type { Field } from './field'

/** How a line of a document looks. */
export interface LineLook<L> {
  /** The first field leads. */
  card: Field<L>[]
  /** The address of its picture; a line without one shows that it is missing. */
  picture?: (line: L) => string
  /** Stands beside the picture, below the name. */
  beside?: Field<L>[]
  /** Figures in one strip; what is red is so only above 0. */
  quantities?: Field<L>[]
}
