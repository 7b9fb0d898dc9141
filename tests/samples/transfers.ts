/*
 * Opens the windows for stock transfers and retained stock. Some take only a number; the `lines`
 * pages need more, so `reply` rebuilds what the server would answer about a transfer, and `place`
 * describes where a reserved piece lies.
 */
import type { Business } from '../../demo/business/business.ts'
import { reservations } from '../../demo/business/reservations.ts'
import { transfers } from '../../demo/business/transfers.ts'
import { transfer } from '../../demo/tenant/stock/transfers.ts'
import type { Transfer, TransferReply } from '../../src/modules/transfers/records.ts'
import { newest, type Samples } from './sample.ts'

function place({ all }: Business) {
  // The empty object lets the destructuring work without any reservation; each field then becomes
  // ''. `place` has a check of its own below, as stock may lie in a warehouse without a position.
  const { stock } = all(reservations)[0] ?? {}
  return {
    ffgCode: stock?.product.id ?? '',
    fclrCode: stock?.colour.id ?? '',
    StoreCode: stock?.warehouse.id ?? '',
    SPositionCode: stock?.place?.id ?? '',
    fBatchNo: stock?.batch ?? '',
  }
}

function reply(business: Business): TransferReply {
  // Picks the first transfer that isn't locked, which needn't be the one `newest` finds for the
  // detail window.
  const paper = business.all(transfers).find(({ locked }) => !locked)
  const shown = (paper && transfer.shows?.(paper, business, paper.by)) ?? {}
  // Parts the lines from the header, as the reply keeps them separately. Without an open transfer
  // the result is one empty header and no lines.
  const { item = [], ...master } = shown as Transfer & Pick<TransferReply, 'item'>
  return { list: [master], item }
}

export const samples: Samples = {
  transferringOrder_details: (business) => [{ strStkMoveNo: newest(transfer, business) }],
  'transferringOrder_details/lines': (business) => [{ datacodeA: reply(business) }],
  transferringOrder_inventorySelection: () => [{ strStore: 'CK01' }],
  LnventoryRetention_details: (business) => [place(business)],
  'LnventoryRetention_details/lines': (business) => [place(business)],
}
