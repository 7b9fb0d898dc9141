import { records } from './business.ts'
import { dayCode, daysBefore, daysFrom, timeText } from './calendar.ts'
import { type OrderLine, orders } from './orders.ts'
import { brands, warehouses } from './stores.ts'

/** How far a delivery has got: assigned, on its way, delivered, being installed, installed. */
export type SendState = '' | 'R' | 'S' | 'E' | 'I' | 'J'

export interface Delivery {
  stkOutNo: string
  /** Goods that go out without an order have none. */
  SO: string | null
  SCSo: string | null
  custName: string
  CustMob: string
  CustSendAddress: string
  SOStaffName: string
  branchName: string
  storeCode: string
  storeName: string
  CreateDate: string
  /** Out of the warehouse, and agreed with the customer. */
  stime: string
  TSTime: string
  /** Who installs, and who drives. */
  jobNum: string
  staffName: string
  SJName: string
  CarNo: string
  remark: string
  fBusApp: boolean
  ifapprove: boolean
  facc: boolean
  SendState: SendState
  item: DeliveryLine[]
}

export interface DeliveryLine extends Pick<OrderLine, 'fid'> {
  SO: string
  ffgcode: string
  ffgName: string
  ffgdesc: string
  fPic: string
  fbrandCode: string
  fClrName: string
  storeName: string
  SPositionCode: string
  fBatchNo: string
  ffgpackpcs: number
  fQty: number
  fsendQty: number
  fSendedQty: number
  fScanQty: number
  fErrQty: number
  ffgCust: string
  fremark: string
  fdescNote: string
  bshowdescNote: number
  fCostUP: number
  fCostAmount: number
}

const underWay: SendState[] = ['', '', 'R', '', 'R', 'S', '', 'I', 'R', 'S', 'E', 'J']
const remarks = ['', '送货前一天电话联系', '', '小区限高 2.2 米，用小车', '旧沙发请一并搬到楼下', '']

export const deliveries = records<Delivery>('deliveries', ({ today, all }) => {
  const locked = all(orders).filter((order) => order.IfApprove)
  return locked.slice(0, 32).map((order, index) => {
    const SendState = underWay[index] ?? (index % 5 ? 'J' : 'E')
    const sent = SendState !== '' && SendState !== 'R'
    // Written at the earliest on the day after the order.
    const age = Math.floor((today.getTime() - new Date(order.CTime).getTime()) / 86_400_000)
    const days = Math.min(Math.floor(index * 1.4), Math.max(age - 1, 0))
    const written = daysBefore(today, days, 17)
    const agreed = daysFrom(written, 2 + (index % 3), 14)
    const warehouse = all(warehouses)[index % 2]
    const ownUse = index % 16 === 9
    return {
      stkOutNo: `CK${dayCode(written)}${String(locked.length - index).padStart(4, '0')}`,
      SO: ownUse ? null : order.SO,
      SCSo: ownUse ? null : order.SCSo,
      custName: order.CustName,
      CustMob: order.CustMob,
      CustSendAddress: order.CustSendAddress,
      SOStaffName: order.StaffName,
      branchName: all(brands).find((brand) => brand.ComCode === order.item[0]?.fbrandCode)?.ComName ?? '',
      storeCode: warehouse?.ComCode ?? '',
      storeName: warehouse?.ComName ?? '',
      CreateDate: timeText(written),
      stime: timeText(written),
      TSTime: timeText(agreed),
      jobNum: SendState ? 'CK001' : '',
      staffName: SendState ? '陈国栋' : '',
      SJName: SendState ? '郑大力' : '',
      CarNo: SendState ? '粤B·7K219' : '',
      remark: remarks[index % remarks.length] as string,
      fBusApp: sent || index % 3 === 0,
      ifapprove: sent,
      facc: sent && index > 14,
      SendState,
      item: order.item.map((line) => ({
        fid: line.fid,
        SO: order.SO,
        ffgcode: line.Ffgcode,
        ffgName: line.FfgName,
        ffgdesc: line.FfgDesc,
        fPic: line.fPic,
        fbrandCode: line.fbrandCode,
        fClrName: line.FClrName,
        storeName: warehouse?.ComName ?? '',
        SPositionCode: '',
        fBatchNo: '',
        ffgpackpcs: 1,
        fQty: line.FQty,
        fsendQty: line.FQty,
        fSendedQty: sent ? line.FQty : 0,
        fScanQty: sent ? line.FQty : 0,
        fErrQty: 0,
        ffgCust: '',
        fremark: line.FRemark,
        fdescNote: '',
        bshowdescNote: 0,
        fCostUP: 0,
        fCostAmount: 0,
      })),
    }
  })
})
