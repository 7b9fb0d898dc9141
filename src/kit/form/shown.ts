import type { Attachments } from '../pictures/attachments'
import type { AnyForm, Row } from './definition'

/** Whether a row stands there now. One with further fields in its line does as long as one of them does. */
export const isShown = (row: Row<AnyForm>, form: AnyForm, pictures?: Attachments): boolean =>
  (row.when?.(form, pictures) ?? true) || ('and' in row && !!row.and?.some((part) => isShown(part, form, pictures)))
