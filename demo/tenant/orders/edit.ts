import type { Business } from '../../business/business.ts'
import { colours } from '../../business/colours.ts'
import { customers } from '../../business/customers.ts'
import { wholeDiscount } from '../../business/discount-codes.ts'
import { type Order, type OrderLine, orders } from '../../business/orders.ts'
import { products } from '../../business/products.ts'
import { staff } from '../../business/staff.ts'
import { stores } from '../../business/stores.ts'
import { warehouses } from '../../business/warehouses.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { write as record } from '../customers/customer-record.ts'
import { discountRefusal } from './discount-codes.ts'
import { ownSent } from './own-fields.ts'

type Sent = Record<string, string | number>

const amounts = ['FStdUp', 'FOrderUp', 'FQty', 'fCustQty', 'famount']

/** An order comes back from its form whole: what isn't sent is gone. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find } = business
  function lineOf(sent: Sent, { lines }: Order): OrderLine {
    const text = (name: string) => String(sent[name])
    const product = find(products, text('Ffgcode'))
    if (!product) throw new Misuse(`there is no product "${sent.Ffgcode}"`)
    const odd = amounts.find((name) => !/^-?\d+\.\d\d$/.test(text(name)))
    if (odd) throw new Misuse(`${odd} is "${sent[odd]}"`)
    if (sent.fid && !lines.some(({ id }) => id === sent.fid)) throw new Misuse(`there is no line ${sent.fid}`)
    return {
      id: Number(sent.fid),
      product,
      colour: find(colours, text('FClrCode')) ?? (product.colours[0] as OrderLine['colour']),
      quantity: Number(sent.FQty),
      listPrice: Number(sent.FStdUp),
      price: Number(sent.FOrderUp),
      discount: Number(sent.FgDiscount),
      amount: Number(sent.famount),
      madeTo: text('FfgCust'),
      special: sent.FTJ === 1,
      gift: sent.FZP === 1,
      remark: text('FRemark'),
      warehouse: find(warehouses, text('fStoreCode')),
      own: ownSent(sent),
      purchase: { status: text('fPchStatus'), remark: text('fPchStatusRemark') },
    }
  }

  function write(order: Order, header: Sent, lines: OrderLine[]) {
    const text = (name: string) => String(header[name])
    const number = (name: string) => Number(header[name])
    const last = Math.max(0, ...lines.map(({ id }) => id))
    const added = lines.filter(({ id }) => !id)
    record(business, order.customer, {
      ...{ CustName: text('CustName'), CustMob: text('CustMob'), CustTel: text('CustTel'), FXQ: text('fXQ') },
      ...{ Birthday: text('Birthday'), FBDateType: text('fBDateType') },
    })
    Object.assign(order, {
      paperNumber: text('SCSo'),
      contract: text('SCON'),
      store: find(stores, text('ComCode')) ?? order.store,
      seller: find(staff, text('JobNum')) ?? order.seller,
      enteredBy: all(staff).find(({ name }) => name === text('CreateUser')) ?? order.enteredBy,
      entered: text('CreateDate'),
      written: text('CTime'),
      due: text('STime'),
      address: text('CustSendAddress'),
      region: { province: text('fprovince'), city: text('fcity'), county: text('fCounty') },
      delivery: text('SendType') as Order['delivery'],
      deliveryRequest: text('SendRequest'),
      level: text('fLevel'),
      remark: text('Remark'),
      source: text('fOrderType'),
      referrer: find(customers, text('CustLink')),
      designer: find(customers, text('SJSLink')),
      freight: number('YunFei'),
      otherFees: number('OtherFei'),
      tax: number('fTaxation'),
      commission: number('fCommission'),
      designFee: number('SJSfee'),
      settlementFee: number('SettleFee'),
      // Goods that were bought for a line stay with it.
      lines: lines.map((line) => {
        const known = order.lines.find(({ id }) => id === line.id)
        return known ? Object.assign(known, line) : { ...line, id: last + added.indexOf(line) + 1 }
      }),
    } satisfies Partial<Order>)
  }

  return [
    post('/order/SQLEditOrder', ['strOrder', 'strOrderItem', 'strEditType'], (fields, me) => {
      if (fields.strEditType !== 'editMSTWithItem') throw new Misuse(`strEditType is "${fields.strEditType}"`)
      const header: Sent = JSON.parse(fields.strOrder)
      const order = find(orders, String(header.SO))
      if (!order) return refused(`客户订单[${header.SO}]不存在！`)
      if (order.locked) return refused(`客户订单[${order.id}]已经锁定，不能修改！`)
      const lines = (JSON.parse(fields.strOrderItem) as Sent[]).map((line) => lineOf(line, order))
      const discount = wholeDiscount(lines)
      const isChecked = header.strNoCheckDiscount !== 'nocheckdiscount'
      const refusal = isChecked && discountRefusal(me, discount, { Discount: discount * 10 }, order.granted)
      if (refusal) return refusal
      if (!isChecked) order.granted = discount
      write(order, header, lines)
      return ok(null, `客户订单[${order.id}]修改成功！`)
    }),
  ]
}
