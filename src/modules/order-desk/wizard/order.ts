import { roundDecimal } from '@/kit/money'
import type { CartLine, OrderDraft } from '../records'

const sent = (fee: string) => Number(fee) || 0

/** With its region before it, as far as the address doesn't begin with that itself: one from an earlier order does. */
function wholeAddress({ fprovince, fcity, fCounty, address }: OrderDraft) {
  const region = [fprovince, fcity, fCounty].filter(Boolean)
  const told = region.findIndex((_, at) => address.startsWith(region.slice(at).join('')))
  return region.slice(0, told < 0 ? undefined : told).join('') + address
}

/** An order as it is sent. The server numbers it and works out what it comes to. */
export const orderHeader = (form: OrderDraft) => ({
  SO: null,
  CUser: form.storePersion,
  CTime: form.openDate,
  SCSo: form.Jx_fSCSoAsSO ? '' : form.manualNumber,
  CustCode: null,
  CustMob: form.mobile,
  CustName: form.name,
  CustTel: form.telPhone,
  Birthday: form.Birthday,
  fBDateType: form.fBDateType,
  CustAddress: null,
  CustSendAddress: wholeAddress(form),
  STime: form.sendDate,
  JobNum: form.fSaleCode,
  ComCode: form.UserComCode,
  ComName: form.store,
  SendType: form.shippingMethod,
  SendRequest: form.temporalDemand,
  SJSLink: form.SJSLink,
  SJSName: form.SJSName,
  YunFei: sent(form.shipping),
  OtherFei: sent(form.customization),
  fTaxation: sent(form.fTaxation),
  fCommission: sent(form.fCommission),
  SettleFee: sent(form.SettleFee),
  SJSfee: sent(form.SJSfee),
  Remark: form.remark,
  SCON: form.SCON,
  CreateUser: null,
  CreateDate: null,
  OrderAmount: 0,
  DisAmount: 0,
  Discount: 0,
  RealAmount: 0,
  fOrderType: form.orderType,
  fLevel: form.config,
  ffgStatus: null,
  fprovince: form.fprovince as string | null,
  fcity: form.fcity as string | null,
  fCounty: form.fCounty as string | null,
  fXQ: null,
  fPrintNum: null,
  strNoCheckDiscount: '',
  fSCSoAsSO: form.Jx_fSCSoAsSO ? 1 : 0,
  CustLinkName: form.CustLinkName,
  CustLink: form.CustLink,
})
export type OrderHeader = ReturnType<typeof orderHeader>

/** The same for a chosen customer, whose order knows no region, referrer, designer's fee or settlement fee. */
export function customerHeader(form: OrderDraft) {
  const { SettleFee, SJSfee, CustLinkName, CustLink, ...header } = orderHeader(form)
  return {
    ...header,
    CustSendAddress: form.address,
    fprovince: null,
    fcity: null,
    fCounty: null,
    SettleFee: 0,
    SJSfee: 0,
  }
}

/** With so many decimals; what a line lacks isn't sent. */
const written = (value: number | string | undefined, places = 2) =>
  value === undefined ? undefined : roundDecimal(value, places)

/** A line as it is sent. Its amount is the one that was shown. */
export const orderLine = (line: CartLine) => ({
  SO: '',
  fID: '',
  ffgcode: line.ffgcode,
  fClrCode: line.updatefClrCode,
  fClrName: line.productColor,
  storeName: line.storeName,
  fStoreCode: line.fStoreCode,
  ffgName: line.ffgName,
  fStdUp: written(line.updataFStdUp),
  fgdiscount: written(line.updateDiscount, 6),
  fOrderUp: written(line.updateActualPrice),
  fCustQty: line.DStatus ? written(line.updataNumber) : '0.00',
  fqty: written(line.updataNumber),
  fDZ: line.DStatus ? 1 : 0,
  fTJ: line.AStatus ? 1 : 0,
  fZP: line.BStatus ? 1 : 0,
  fUnit: line.fUnit,
  fAmount: written(line.updateAmount),
  fRemark: line.updateRemark,
  ffgCust: line.customization,
  fPchsUP: '0.00',
  fOrigStdUp: written(line.fStdUp),
  forigPchsUP: '0.00',
  fPic: line.fPic,
  fUserDesc1: line.fUserDesc1,
  fUserDesc2: line.fUserDesc2,
  fUserDesc3: line.fUserDesc3,
  fUserDesc4: line.fUserDesc4,
  fUserDesc5: line.fUserDesc5,
  fUserDesc6: line.fUserDesc6,
})

/** The same for a chosen customer: without colour name and warehouse, and with the rate as a number. */
export function customerLine(line: CartLine) {
  const {
    fClrName,
    storeName,
    fStoreCode,
    fUserDesc1,
    fUserDesc2,
    fUserDesc3,
    fUserDesc4,
    fUserDesc5,
    fUserDesc6,
    ...sent
  } = orderLine(line)
  return {
    ...sent,
    fgdiscount: Number(line.updateDiscount),
    fStoreCode: '',
    fUserDesc1,
    fUserDesc2,
    fUserDesc3,
    fUserDesc4,
    fUserDesc5,
    fUserDesc6,
  }
}
