import type { Row } from './definition'

/** In letters; a star takes most of one. */
export const widestLabel = <F>(rows: Row<F>[]) =>
  Math.max(...rows.map(({ label, required }) => label.length + (required ? 0.8 : 0)))
