import { callWindow } from '@/host/windows'
import { field } from '@/kit/card/field'
import { asJson } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { textOf } from '@/kit/values'
import { type HeldReply, type HeldStock, type Holder, heldRequest, holderFields } from './reservations'
import type { StockPlace } from './windows'

interface ReservationForm {
  place: StockPlace
  stock: HeldStock
  lines: Holder[]
  /** As they were when the form opened. */
  before: Holder[]
}

const heldIn = (lines: Holder[], { so, Fid }: Holder) =>
  lines.find((line) => line.so === so && line.Fid === Fid)?.fLockQty

/** Each store holds goods for its own customers: what was not changed here stays as the others have left it. */
const joined = ({ lines, before }: ReservationForm, now: Holder[]) =>
  now.map((line) => {
    const fLockQty = heldIn(lines, line)
    return fLockQty === undefined || Number(fLockQty) === Number(heldIn(before, line)) ? line : { ...line, fLockQty }
  })

/** How many pieces are held for whom. Every line goes out once, changed or not. */
export default documentForm<ReservationForm, StockPlace, HeldReply>({
  title: () => '库存按客户留货',
  adds: () => false,
  load: heldRequest,
  start(place, loaded) {
    const [stock] = loaded?.list ?? []
    const lines = loaded?.Item ?? []
    return stock && { place, stock, lines, before: lines }
  },
  facts: [
    field('产品', ({ stock }) => stock.ffgName),
    field('仓库', ({ stock }) => stock.Storename),
    field('可留总数', ({ stock }) => stock.fcanlockqty, { look: 'red' }),
  ],
  rows: [],
  lines: [
    {
      key: 'lines',
      heading: '留货数',
      card: holderFields,
      quantity: { key: 'fLockQty', typed: true, least: 0 },
      mayDelete: false,
      none: '没有更多数据了',
    },
  ],
  consent: [
    { ask: ({ form }) => heldRequest(form.place) },
    {
      does({ form }, _, asked) {
        form.lines = joined(form, (asked as HeldReply | null)?.Item ?? [])
      },
    },
  ],
  save: ({ form: { place, lines } }) => {
    const { ffgCode, fclrCode, StoreCode, SPositionCode, fBatchNo } = place
    return {
      path: '/storeLock/SQLEditStoreLock',
      fields: asJson({
        strstorelockMst: { ffgcode: ffgCode, fclrcode: fclrCode, storeCode: StoreCode, SPositionCode, fBatchNo },
        strstorelockItem: lines.map((line) => ({
          SO: line.so,
          fid: textOf(line.Fid),
          fLockQty: textOf(line.fLockQty),
          fEditQty: textOf(line.fEditQty),
          fcomuserqty: textOf(line.fComUseQty),
          fRestQty: textOf(line.fRestQty),
          fqty: textOf(line.fQty),
          custName: textOf(line.CustName),
          fComQty: textOf(line.fComQty),
          ffgcode: ffgCode,
          fclrcode: fclrCode,
        })),
      }),
    }
  },
  tells: () => callWindow('LnventoryRetention_details', 'refresh'),
})
