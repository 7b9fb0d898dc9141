import type { Business } from '../../business/business.ts'
import { cents, total } from '../../business/money.ts'
import { type OrderSplit, orderSplits, storeSplits } from '../../business/order-splits.ts'
import { goodsAmount, type Order, type OrderLine, orderTotal } from '../../business/orders.ts'
import { paidFor } from '../../business/receipts.ts'

/** An order as its detail tells it, with its lines, splits and pictures beside it. */
export function orderRecord(order: Order, business: Business) {
  const { customer, store, seller, designer, referrer, lines } = order
  const PayedAmount = paidFor(business, order, true)
  const TotalAmount = orderTotal(order)
  const splits = business.all(orderSplits).filter((split) => split.order === order)
  const [first] = lines
  return {
    SO: order.id,
    SCSo: order.paperNumber,
    SCON: order.contract,
    CustCode: customer.id,
    fPreCode: customer.opportunity,
    CustName: customer.name,
    CustMob: customer.mobile,
    CustTel: customer.wechat,
    Birthday: customer.birthday?.date ?? '',
    fBDateType: customer.birthday?.calendar ?? '',
    CustSendAddress: order.address,
    fprovince: '广东省',
    fcity: '深圳市',
    fCounty: store.district,
    fXQ: customer.estate,
    fLevel: customer.grade,
    fOrderType: order.source,
    CustLink: referrer?.id ?? '',
    CustLinkName: referrer?.name ?? '',
    SJSLink: designer?.id ?? '',
    SJSName: designer?.name ?? '',
    ComCode: store.id,
    ComName: store.name,
    JobNum: seller.id,
    StaffName: seller.name,
    CUser: order.enteredBy.name,
    CreateUser: order.enteredBy.name,
    CreateDate: order.written,
    CTime: order.written,
    STime: order.due,
    SendType: order.delivery,
    SendRequest: order.deliveryRequest,
    Remark: order.remark,
    OrderAmount: total(lines.map(({ listPrice, quantity }) => listPrice * quantity)),
    DisAmount: goodsAmount(order),
    Discount: first?.discount ?? 100,
    TotalAmount,
    PayedAmount,
    PayAmount: cents(paidFor(business, order) - PayedAmount),
    TailMoney: cents(TotalAmount - PayedAmount),
    GovPayAmount: order.subsidy,
    YunFei: order.freight,
    OtherFei: order.otherFees,
    fTaxation: order.tax,
    fCommission: order.commission,
    SJSfee: order.designFee,
    SettleFee: 0,
    IfApprove: order.locked,
    FAcc: order.approved,
    FAllPayed: order.paid,
    FOver: order.finished,
    ifReApprove: order.submitted,
    fsuperiorbill: '',
    bshowreapp: true,
    bshowunreapp: true,
    bshowdiscount: 1,
    bModCust: 1,
    bEditJobNum: 1,
    fPchStatus: order.purchase,
    fPchStatusRemark: order.purchaseRemark,
    sendStatus: '',
    ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((slot) => [`fOrderImage${slot}`, order.pictures[slot] ?? ''])),
    billnopic: order.pictures[0] ? [{ PicName: order.pictures[0] }] : [],
    item: lines.map(lineRecord),
    jobset: shares(splits, 'sale'),
    Marketset: shares(splits, 'channel'),
    jobSJset: shares(splits, 'design'),
    branchset: business
      .all(storeSplits)
      .filter((split) => split.order === order)
      .map((split) => ({
        comCode: split.store.id,
        ComName: split.store.name,
        fFDAmount: split.amount,
        fFDAmountAll: TotalAmount,
      })),
  }
}

const shares = (splits: OrderSplit[], kind: OrderSplit['kind']) =>
  splits
    .filter((split) => split.kind === kind)
    .map(({ member, amount, order }) => ({
      JobNum: member.id,
      StaffName: member.name,
      branchcode: member.store.id,
      BranchName: member.store.name,
      fFDAmount: amount,
      fFDAmountAll: orderTotal(order),
    }))

const lineRecord = (line: OrderLine) => ({
  fid: line.id,
  Ffgcode: line.product.id,
  FfgName: line.product.name,
  FfgDesc: line.product.measures,
  FClrCode: line.colour.id,
  FClrName: line.colour.name,
  fbrandCode: line.product.brand.id,
  fPic: line.product.picture,
  fUnit: line.product.unit,
  fGroupName: line.product.group,
  FStdUp: line.listPrice,
  FOrderUp: line.price,
  FgDiscount: line.discount,
  FQty: line.quantity,
  famount: line.amount,
  FDZ: line.madeTo !== '',
  FTJ: line.special,
  FZP: line.gift,
  FfgCust: line.madeTo,
  FRemark: line.remark,
  storeName: line.warehouse?.name ?? '',
  fStoreCode: line.warehouse?.id ?? '',
})
