import { records } from './business.ts'
import { daysBefore, timeText } from './calendar.ts'
import { type Customer, customers } from './customers.ts'
import { orders } from './orders.ts'
import { papers } from './papers.ts'
import { staff } from './staff.ts'

/** What a customer complains of or wants repaired. */
export interface AfterSalesCase {
  fSSO: string
  fSale: string
  fRequestDate: string
  fCstCode: string
  fCstName: string
  fCstMobile: string
  fCstAddress: string
  fComCode: string
  fComName: string | null
  OrderSO: string
  /** Spent on it, and taken for it. */
  fPayFee: number
  fReciveFee: number
  fRequest: string | null
  fChargeSuggest: string | null
  /** What was done; empty until something was. */
  fProcess: string
  fBusApp: boolean
  fIsApproved: boolean
  fOver: boolean
}

interface Complaint {
  request: string | null
  suggestion: string | null
  done: string
  spent: number
  taken: number
}

const complaints: Complaint[] = [
  {
    request: '餐桌面有一道划痕，收货时没有注意到',
    suggestion: '安排师傅上门抛光',
    done: '上门抛光，划痕已不可见',
    spent: 120,
    taken: 0,
  },
  {
    request: '沙发右侧扶手塌陷',
    suggestion: '换填充棉，保修期内免费',
    done: '已换扶手填充棉',
    spent: 260,
    taken: 0,
  },
  { request: null, suggestion: null, done: '电话指导调平柜脚', spent: 0, taken: 0 },
  {
    request:
      '主卧衣柜四扇门关上后缝隙不一样大，最右一扇会自己弹开；床头柜上层抽屉推到底有异响。客户周末两天都在家，请提前约时间，并带上同色补漆笔。',
    suggestion: '先调铰链，滑轨异响则更换',
    done: '铰链已调，换滑轨一副',
    spent: 180,
    taken: 60,
  },
  {
    request: '搬家后需要重新安装床和衣柜',
    suggestion: '按拆装收费',
    done: '拆装完成\n床 150 元\n衣柜 330 元',
    spent: 300,
    taken: 480,
  },
]

export const afterSalesCases = records<AfterSalesCase>('after-sales cases', ({ today, all }, chance) => {
  const delivered = all(orders).filter((order) => order.Stime < timeText(today))
  return papers(today, chance, 'SH', 27, 3).map((paper, index) => {
    const complaint = complaints[index % complaints.length] as Complaint
    const order = chance.oneOf(delivered)
    const handled = paper.ifApprove || index % 5 === 4
    return {
      fSSO: paper.BillNo,
      fSale: order.StaffName,
      fRequestDate: paper.CreateDate,
      fCstCode: order.CustCode,
      fCstName: order.CustName,
      fCstMobile: order.CustMob,
      fCstAddress: index % 9 === 7 ? '' : order.CustSendAddress,
      fComCode: order.ComCode,
      fComName: order.ComName,
      OrderSO: order.SO,
      fPayFee: handled ? complaint.spent : 0,
      fReciveFee: handled ? complaint.taken : 0,
      fRequest: complaint.request,
      fChargeSuggest: complaint.suggestion,
      fProcess: handled ? complaint.done : '',
      fBusApp: handled,
      fIsApproved: paper.ifApprove,
      fOver: paper.fAcc,
    }
  })
})

/** A visit or a service that a customer got. */
export interface ServiceRecord {
  fid: number
  StaffName: string
  JobNum: string
  STime: string
  CustCode: string
  CustName: string
  CustMob: string
  ComCode: string
  BranchName: string
  fServiceType: string
  fService: string | null
  /** How many services the customer has had, and when the last one was. */
  CustSviceNum: number
  SvStime: string
  fCstAddress: string
  fRemark: string
  fIsApproved: boolean
  fOver: boolean
}

const services: [type: string, items: string | null, remark: string][] = [
  ['上门保养', '真皮护理,木蜡油保养', '客户对护理效果满意'],
  ['上门保养', '布艺清洗', ''],
  ['免费检修', '五金检查,螺丝紧固', '餐椅两把松动，已紧固'],
  ['回访慰问', null, '送茶具一套\n客户介绍了同小区邻居'],
]

/** Customers who have bought, one after another from the end of the list on. */
const buyer = (known: Customer[], index: number): Customer => {
  const bought = known.filter((one) => one.CustType === '-1')
  return bought[(index * 5) % Math.min(bought.length, 14)] as Customer
}

export const serviceRecords = records<ServiceRecord>('service records', ({ today, all }) => {
  const rows = Array.from({ length: 24 }, (_, index) => {
    const customer = buyer(all(customers), index)
    const [fServiceType, fService, fRemark] = services[index % services.length] as (typeof services)[number]
    const STime = timeText(daysBefore(today, index * 4, 10 + (index % 6)))
    const member = all(staff).find((one) => one.UserID === (index % 3 ? customer.JobNum : 'CK001'))
    return {
      fid: 24 - index,
      StaffName: member?.UserName ?? '',
      JobNum: member?.UserID ?? '',
      STime,
      CustCode: customer.CustCode,
      CustName: customer.CustName,
      CustMob: customer.CustMob,
      ComCode: customer.comCode,
      BranchName: customer.ComName,
      fServiceType,
      fService,
      fCstAddress: index % 8 === 5 ? '' : customer.CustAddress,
      fRemark,
      fIsApproved: index > 9 || index % 4 === 2,
      fOver: index > 15,
    }
  })
  return rows.map((row) => {
    const had = rows.filter((one) => one.CustCode === row.CustCode)
    return { ...row, CustSviceNum: had.length, SvStime: had[0]?.STime ?? row.STime }
  })
})

/** A call after a sale, a delivery or a service. */
export interface ReturnVisit {
  FSO: string
  SUser: string
  STime: string
  CustCode: string
  CustName: string
  CustMob: string
  ComName: string
  custComName: string
  CustAddress: string
  FSType: string
  /** How satisfied the customer is. */
  FMYD: string
  /** Where the customer's order came from. */
  fOrderType: string
  FRemark: string
  FIsApproved: boolean
  FOver: boolean
}

const visits: [type: string, satisfaction: string, remark: string][] = [
  ['送货回访', '非常满意', '师傅准时，安装后清理了现场'],
  ['售后回访', '满意', ''],
  ['销售回访', '一般', '觉得交货期偏长，解释后理解\n希望到货前三天再提醒一次'],
  ['服务回访', '非常满意', ''],
  ['送货回访', '不满意', '沙发脚垫少一个，已补寄'],
]

export const returnVisits = records<ReturnVisit>('return visits', ({ today, all }, chance) =>
  papers(today, chance, 'HF', 26, 2).map((paper, index) => {
    const customer = buyer(all(customers), index + 3)
    const [FSType, FMYD, FRemark] = visits[index % visits.length] as (typeof visits)[number]
    return {
      FSO: paper.BillNo,
      SUser: customer.StaffName,
      STime: paper.CreateDate,
      CustCode: customer.CustCode,
      CustName: customer.CustName,
      CustMob: customer.CustMob,
      ComName: customer.ComName,
      custComName: index % 6 === 4 ? '' : customer.ComName,
      CustAddress: customer.CustAddress,
      FSType,
      FMYD,
      fOrderType: index % 5 === 3 ? '' : customer.CustFrom,
      FRemark,
      FIsApproved: paper.ifApprove,
      FOver: paper.fAcc,
    }
  }),
)
