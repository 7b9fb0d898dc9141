/*
 * Takes new orders and answers what the order form asks for: product groups, the settings of its
 * own fields, and whether deliveries already use an order. Saving parses the header and the lines,
 * checks them, and only then calls `write`, which finds or makes the customer and puts the order
 * at the front of the table. Nothing is stored for an order that is refused.
 */
import type { SavedOrder } from '../../src/modules/order-desk/records.ts'
import type { OrderHeader, orderLine } from '../../src/modules/order-desk/wizard/order.ts'
import type { Business } from '../business/business.ts'
import { dayCode, timeOn, timeText } from '../business/calendar.ts'
import { colours } from '../business/colours.ts'
import { type Customer, customers } from '../business/customers.ts'
import { deliveries } from '../business/deliveries.ts'
import { wholeDiscount } from '../business/discount-codes.ts'
import { type Order, type OrderLine, orders, orderTotal, regionOf } from '../business/orders.ts'
import { products } from '../business/products.ts'
import { type Staff, staff } from '../business/staff.ts'
import { stores } from '../business/stores.ts'
import { warehouses } from '../business/warehouses.ts'
import { type Endpoint, get, Misuse, ok, post, refused } from '../http/endpoints.ts'
import { namedCustomer } from './customers/customer-record.ts'
import { discountRefusal } from './orders/discount-codes.ts'
import { ownFields, ownSent } from './orders/own-fields.ts'

type SentLine = ReturnType<typeof orderLine>

/** New orders, and what the form for them asks for. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find, now } = business

  // Turns a sent line into a stored one. An unknown product throws, whereas an unknown colour
  // falls back to the product's first colour and an unknown warehouse is left undefined.
  function lineOf(sent: SentLine, index: number): OrderLine {
    const product = find(products, sent.ffgcode)
    if (!product) throw new Misuse(`there is no product "${sent.ffgcode}"`)
    // An amount that comes as text needs exactly two decimals: '120.00' and '-5.50' pass, '120'
    // and '120.5' throw. An amount that comes as a number is not held to this.
    if (typeof sent.fAmount === 'string' && !/^-?\d+\.\d\d$/.test(sent.fAmount))
      throw new Misuse(`fAmount is "${sent.fAmount}"`)
    // Line ids count from 1 within the order. Deliveries and order changes refer to lines by them.
    // Only the number 1 sets `special` or `gift`; the text '1' would not.
    return {
      id: index + 1,
      product,
      colour: find(colours, sent.fClrCode) ?? (product.colours[0] as OrderLine['colour']),
      quantity: Number(sent.fqty),
      listPrice: Number(sent.fStdUp),
      price: Number(sent.fOrderUp),
      discount: Number(sent.fgdiscount),
      amount: Number(sent.fAmount),
      madeTo: sent.ffgCust,
      special: sent.fTJ === 1,
      gift: sent.fZP === 1,
      remark: sent.fRemark,
      warehouse: find(warehouses, sent.fStoreCode),
      own: ownSent(sent),
    }
  }

  // Finds or makes the customer for the header's name and phones, and changes that record in
  // place, so it is called only once the order is sure to be written.
  function buyerOf(header: OrderHeader, seller: Staff): Customer {
    const { CustName, CustMob, CustTel, CustSendAddress: CustAddress, Birthday, fBDateType, fOrderType } = header
    const said = { CustName, CustMob, CustTel, CustAddress, Birthday, FBDateType: fBDateType, CustFrom: fOrderType }
    const buyer = namedCustomer(business, said, seller)
    // The customer's own address stays; the delivery address fills in only where there is none.
    const address = buyer.address || CustAddress
    // Ordering makes anybody a buyer and clears the mark of a lost customer. A seller who already
    // looks after the customer is kept.
    return Object.assign(buyer, { kind: 'buyer', seller: buyer.seller ?? seller, address, lost: undefined })
  }

  function write(header: OrderHeader, lines: OrderLine[], pictures: string[], me: Staff): Order {
    // The seller named in the header may differ from the person entering the order, who is kept
    // apart as `enteredBy` and steps in when the number is unknown.
    const seller = find(staff, header.JobNum) ?? me
    const { fprovince: province, fcity: city, fCounty: county } = header
    // What has been paid, shared and delivered so far belongs to the orders before this one.
    business.closePast()
    // The running number counts all orders and not those of the day: with 41 in the table the next
    // ends in 0042. Beyond 9999 it simply grows longer.
    const id = `XS${dayCode(now())}${String(all(orders).length + 1).padStart(4, '0')}`
    // The order takes its own number as paper number when the header asks for that. The region
    // needs province, city and county together, otherwise that of the seller's store is used.
    // Position 0 of the pictures is kept empty, so the sent ones start at 1; without pictures the
    // list stays empty.
    const order: Order = {
      id,
      paperNumber: header.fSCSoAsSO ? id : header.SCSo,
      contract: header.SCON,
      customer: buyerOf(header, seller),
      store: find(stores, header.ComCode) ?? seller.store,
      seller,
      enteredBy: me,
      entered: timeText(now()),
      written: timeOn(header.CTime, now()),
      due: header.STime,
      address: header.CustSendAddress,
      region: province && city && county ? { province, city, county } : regionOf(seller.store),
      delivery: header.SendType as Order['delivery'],
      deliveryRequest: header.SendRequest,
      level: header.fLevel,
      remark: header.Remark,
      source: header.fOrderType,
      referrer: find(customers, header.CustLink),
      designer: find(customers, header.SJSLink),
      freight: header.YunFei,
      otherFees: header.OtherFei,
      tax: header.fTaxation,
      commission: header.fCommission,
      designFee: header.SJSfee,
      settlementFee: header.SettleFee,
      subsidy: 0,
      locked: false,
      approved: false,
      paid: false,
      finished: false,
      submitted: false,
      purchase: '',
      purchaseRemark: '',
      deliveryNote: '',
      pictures: pictures.length ? ['', ...pictures] : [],
      lines,
    }
    all(orders).unshift(order)
    return order
  }

  return [
    post('/order/Add', ['strOrder', 'strOrderItem', 'strImage?'], ({ strOrder, strOrderItem, strImage = '' }, me) => {
      const header: OrderHeader = JSON.parse(strOrder)
      // An unknown product throws here, before any of the refusals below.
      const lines = (JSON.parse(strOrderItem) as SentLine[]).map(lineOf)
      if (!lines.length) return refused('订单没有产品，不能保存！')
      const stopped = lines.find(({ product }) => product.discontinued)
      if (stopped) return refused(`产品[${stopped.product.name}]已经停售，不能下单！`)
      // Worked out over all lines together. The refusal is given ten times the value, so 0.85 goes
      // in as 8.5.
      const discount = wholeDiscount(lines)
      const isChecked = header.strNoCheckDiscount !== 'nocheckdiscount'
      // False when the check is switched off, undefined or a finished reply otherwise. It comes
      // before `write`, so a refused order leaves customers and orders untouched.
      const refusal = isChecked && discountRefusal(me, discount, { Discount: discount * 10 })
      if (refusal) return refusal
      const order = write(header, lines, strImage.split('|').filter(Boolean), me)
      // An order saved without the check remembers the discount it was let through with.
      if (!isChecked) order.granted = discount
      const saved: SavedOrder = { strSO: order.id, strcustCode: order.customer.id, TotalAmount: orderTotal(order) }
      return ok(saved, '保存成功')
    }),

    get('/query/GetfgTypeList', ['comcode'], ({ comcode }) => {
      // An empty code asks for the products of every brand.
      const found = all(products).filter(({ brand }) => ['', brand.id].includes(comcode))
      // Each group once, in the order of first appearance. Groups have no code of their own, so
      // the name serves as both.
      return ok([...new Set(found.map(({ group }) => group))].map((group) => ({ TypeCode: group, TypeName: group })))
    }),

    post('/Order/gettableUserDesc', ['strtype', 'strfid?'], ({ strtype, strfid }) => {
      // 'all' asks for the settings of the own fields, 'strColumns' for the words to choose from
      // in one of them; of these only field '2' has some.
      if (strtype === 'all') return ok({ torderUsed: [ownFields], fColNameconfig: [ownFields] })
      if (strtype !== 'strColumns') throw new Misuse(`strtype is "${strtype}"`)
      const words = strfid === '2' ? ['A级', 'B级', '进口'] : []
      return ok({ tfUserDescColList: words.map((fUserDescColList) => ({ fUserDescColList })) })
    }),

    /** Whether other documents refer to an order, or to one of its lines. */
    post('/order/fCheckOrderIsUsed', ['strSONo', 'strfid', 'strffgCode', 'stype?', 'strhandle?'], (fields) => {
      // The two optional fields are checked for known words but do not change the answer.
      const { strSONo, strfid, strffgCode, stype = '修改', strhandle = 'cancel' } = fields
      if (!['新增', '修改', '取消'].includes(stype)) throw new Misuse(`stype is "${stype}"`)
      if (strhandle !== 'cancel') throw new Misuse(`strhandle is "${strhandle}"`)
      const order = find(orders, strSONo)
      // The literal text 'strfid' in place of a line id asks about the whole order. Otherwise a
      // delivery counts only if one of its lines has both that line id and that product.
      const used = all(deliveries).filter(
        (delivery) =>
          delivery.order === order &&
          (strfid === 'strfid' ||
            delivery.lines.some(({ id, product }) => String(id) === strfid && product.id === strffgCode)),
      )
      return ok({ torderUsed: used.map(({ id }) => ({ SO: strSONo, BillNo: id })) })
    }),
  ]
}
