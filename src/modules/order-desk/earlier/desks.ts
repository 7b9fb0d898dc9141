import type { Row } from '@/kit/form/definition'
import { currentUser } from '@/server/session'
import { takeOverOldCart } from '../cart/cart'
import type { CartLine, OrderDraft } from '../records'
import { customersDesk, type Desk, stepsOf } from '../wizard/desk'
import { customersRows, type HeaderForm } from '../wizard/headerRows'
import { customerLine, orderHeader } from '../wizard/order'

/** Earlier desks, which nothing opens any more: they asked for less, and sent it in their own way. */

const unknown: (keyof OrderDraft)[] = [
  ...(['UserComCode', 'fSaleCode', 'fprovince', 'fcity', 'fCounty', 'CustLinkName', 'CustLink'] as const),
  ...(['SJSfee', 'SettleFee', 'fTaxation', 'fCommission', 'SCON', 'SJSLink', 'SJSName'] as const),
  ...(['Jx_fSCSoAsSO', 'Birthday', 'fBDateType'] as const),
]
const kinds: Row<HeaderForm> = {
  as: 'option',
  label: '类型',
  key: 'orderType',
  from: ['现单', '意向客户单', '转介绍', '老客户续购'],
}
const rows = customersRows.map((group) =>
  group
    .filter(({ key }) => !unknown.some((name) => name === key))
    .map((row) => (row.key === 'orderType' ? kinds : row)),
)

function headerOf(form: OrderDraft) {
  const { Birthday, fBDateType, SJSLink, SJSName, SettleFee, SJSfee, SCON, ...known } = orderHeader(form)
  const { fTaxation, fCommission, fprovince, fcity, fCounty, fXQ, fPrintNum, ...rest } = known
  const { strNoCheckDiscount, fSCSoAsSO, CustLinkName, CustLink, ...header } = rest
  const empty = { fTaxation: null, fprovince: null, fcity: null, fCounty: null, fXQ: null, fPrintNum: null }
  return { ...header, CustSendAddress: form.address, ...empty, strNoCheckDiscount }
}
function lineOf(line: CartLine) {
  const { fUserDesc1, fUserDesc2, fUserDesc3, fUserDesc4, fUserDesc5, fUserDesc6, ...sent } = customerLine(line)
  return sent
}

/** It found nine products at a time. */
export function earlierDesk(): Desk {
  const StaffName = currentUser()?.UserName ?? ''
  const desk = customersDesk({ UserID: '', CustName: '', CustMob: '', FXQ: '', StaffName })
  takeOverOldCart(desk.cart)
  return {
    ...desk,
    steps: stepsOf('products', 'header', 'confirm'),
    rows,
    forgets: [...desk.forgets, ...unknown],
    header: headerOf,
    line: lineOf,
    fees: 2,
    scans: undefined,
    takesPictures: false,
    pageSize: 9,
  }
}

/** It found them by category, and sent amounts as they were typed and kept. */
export const oldestDesk = (): Desk => ({
  ...earlierDesk(),
  header(form) {
    const { strNoCheckDiscount, ...header } = headerOf(form)
    return { ...header, YunFei: form.shipping, OtherFei: form.customization }
  },
  line(line) {
    const { fPic, fStoreCode, ...sent } = lineOf(line)
    return {
      ...sent,
      fClrCode: line.fClrCode,
      fStdUp: line.updataFStdUp,
      fgdiscount: line.updateDiscount,
      fOrderUp: line.updateActualPrice,
      fCustQty: line.updataNumber,
      fqty: line.updataNumber,
      fAmount: line.updateAmount,
      fPchsUP: 0,
      fOrigStdUp: line.fStdUp,
      forigPchsUP: 0,
    }
  },
  pageSize: 99,
  categories: true,
})
