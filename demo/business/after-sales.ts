import { records } from './business.ts'
import { timeText } from './calendar.ts'
import { orders } from './orders.ts'
import { papers } from './papers.ts'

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
