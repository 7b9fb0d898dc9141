import type { RowAction } from '@/kit/card/looks'
import { copy } from '@/kit/copy'
import { type AuthorisationNotice, codeIn, isOverdue } from './records'

/** For whoever has asked for the discount. A code that has run out is of no use. */
export const copyCode: RowAction<AuthorisationNotice> = {
  text: '复制授权码',
  when: (row) => !isOverdue(row),
  does: [{ does: (row) => copy(codeIn(row)) }],
}
