import type { OrderDetail, OrderHeader, OrderLine as ToldLine } from '../../../src/business/order/records.ts'
import { approvalOf } from '../../business/approvals.ts'
import type { Business } from '../../business/business.ts'
import { total } from '../../business/money.ts'
import { type OrderSplit, orderSplits, storeSplits } from '../../business/order-splits.ts'
import { goodsAmount, type Order, type OrderLine, orderTotal, rateOf } from '../../business/orders.ts'
import { paidFor } from '../../business/receipts.ts'
import { ownTold } from './own-fields.ts'

/** An order as its detail tells it, with its lines, splits and pictures beside it. */
export function orderRecord(order: Order, business: Business): OrderHeader & Omit<OrderDetail, 'list'> {
  const { customer, store, seller, designer, referrer, lines } = order
  const PayedAmount = paidFor(business, order, true)
  const TotalAmount = orderTotal(order)
  const splits = business.all(orderSplits).filter((split) => split.order === order)
  const ofStores = business.all(storeSplits).filter((split) => split.order === order)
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
    fprovince: order.region.province,
    fcity: order.region.city,
    fCounty: order.region.county,
    fXQ: customer.estate,
    fLevel: order.level,
    fOrderType: order.source,
    CustLink: referrer?.id ?? '',
    CustLinkName: referrer?.name ?? '',
    SJSLink: designer?.id ?? '',
    SJSName: designer?.name ?? '',
    ComCode: store.id,
    ComName: store.name,
    JobNum: seller.id,
    CUser: seller.name,
    CreateUser: order.enteredBy.name,
    CreateDate: order.entered,
    CTime: order.written,
    STime: order.due,
    SendType: order.delivery,
    SendRequest: order.deliveryRequest,
    Remark: order.remark,
    OrderAmount: total(lines.map(({ listPrice, quantity }) => listPrice * quantity)),
    DisAmount: goodsAmount(order),
    Discount: rateOf(lines),
    TotalAmount,
    PayedAmount,
    TailMoney: total([TotalAmount, -PayedAmount]),
    YunFei: order.freight,
    OtherFei: order.otherFees,
    fTaxation: order.tax,
    fCommission: order.commission,
    SJSfee: order.designFee,
    SettleFee: order.settlementFee,
    IfApprove: order.locked,
    FAcc: order.approved,
    FAllPayed: order.paid,
    FOver: order.finished,
    ifReApprove: order.submitted,
    fsuperiorbill: approvalOf(business, order.id).fsuperiorbill,
    bshowreapp: !order.submitted && !order.locked,
    bshowunreapp: order.submitted && !order.locked,
    bshowdiscount: 1,
    bModCust: 1,
    bEditJobNum: 1,
    fPchStatus: order.purchase,
    fPchStatusRemark: order.purchaseRemark,
    sendStatus: order.deliveryNote,
    fOrderImage1: order.pictures[1] ?? '',
    fOrderImage2: order.pictures[2] ?? '',
    fOrderImage3: order.pictures[3] ?? '',
    fOrderImage4: order.pictures[4] ?? '',
    fOrderImage5: order.pictures[5] ?? '',
    fOrderImage6: order.pictures[6] ?? '',
    // The main picture is known by its name in the photo folder.
    billnopic: order.pictures[0] ? [{ PicName: order.pictures[0].split('/').at(-1) ?? '' }] : [],
    item: lines.map(lineRecord),
    jobset: shares(splits, 'sale'),
    Marketset: shares(splits, 'channel'),
    jobSJset: shares(splits, 'design'),
    branchset: ofStores.map((split) => ({
      comCode: split.store.id,
      ComName: split.store.name,
      fFDAmount: split.amount,
      fFDAmountAll: total(ofStores.map(({ amount }) => amount)),
    })),
  }
}

function shares(splits: OrderSplit[], kind: OrderSplit['kind']) {
  const ofKind = splits.filter((split) => split.kind === kind)
  return ofKind.map(({ member, store, amount }) => ({
    JobNum: member.id,
    StaffName: member.name,
    branchcode: store.id,
    BranchName: store.name,
    fFDAmount: amount,
    fFDAmountAll: total(ofKind.map((split) => split.amount)),
  }))
}

const lineRecord = (line: OrderLine): ToldLine => ({
  fid: line.id,
  Ffgcode: line.product.id,
  FfgName: line.product.name,
  FfgDesc: line.product.measures,
  FClrCode: line.colour.id,
  FClrName: line.colour.name,
  fbrandCode: line.product.brand.name,
  fGroupCode: '',
  fGroupName: line.product.group,
  fRmTypeCode: '',
  fRmTypeName: line.product.material,
  fUnit: line.product.unit,
  FfgCust: line.madeTo,
  FRemark: line.remark,
  storeName: line.warehouse?.name ?? '',
  fStoreCode: line.warehouse?.id ?? '',
  FStdUp: line.listPrice,
  FOrderUp: line.price,
  fPchsUP: line.product.purchasePrice,
  fOrigStdUp: line.listPrice,
  forigPchsUP: line.product.purchasePrice,
  FgDiscount: line.discount,
  FQty: line.quantity,
  fCustQty: line.madeTo ? line.quantity : 0,
  famount: line.amount,
  FTJ: line.special,
  FZP: line.gift,
  FDZ: line.madeTo !== '',
  FactID: 0,
  fPchStatus: line.purchase?.status ?? '',
  fPchStatusRemark: line.purchase?.remark ?? '',
  ffgStatus: 0,
  ...ownTold(line),
})
