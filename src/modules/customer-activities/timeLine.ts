import {
  type CustomerOrder,
  type FollowUpRow,
  followUpLook,
  type MeasurementRow,
  measurementLook,
  type ReceptionRow,
  receptionLook,
} from '@/business/customer/activities'
import { field } from '@/kit/card/field'
import { type History, history } from '@/kit/history/look'
import { joined } from '@/kit/values'
import type { ShownCustomer } from './records'

/** Whose history it is, and how the window that shows it was opened. */
export interface TimeLine {
  /** The code under which the activities are kept: that of the sales opportunity, or the customer's own. */
  key: string
  code: string
  customer: ShownCustomer
  hqj_Li?: boolean
  /** Paths as the window spells them. */
  paths: { receptions: string; followUps: string; measurements: string }
  /** The code by which orders are asked for. */
  orderedBy: string
}

const codes = ({ key, code, customer }: TimeLine) => ({ FPreCode: key, CustCode: code, data: customer })

const receptions = (line: TimeLine): History<unknown> =>
  history<ReceptionRow>({
    request: { path: line.paths.receptions, method: 'GET', fields: { fPreCode: line.key } },
    look: receptionLook('跟踪建议'),
    opens: ({ FID }) => ['record_details', { fId: FID, ...codes(line) }],
  })

const followUps = (line: TimeLine): History<unknown> =>
  history<FollowUpRow>({
    request: { path: line.paths.followUps, method: 'GET', fields: { fPreCode: line.key } },
    look: followUpLook,
    opens: ({ FID }) => ['track_details', { fId: FID, ...codes(line) }],
  })

const measurements = (line: TimeLine): History<unknown> =>
  history<MeasurementRow>({
    request: { path: line.paths.measurements, method: 'GET', fields: { fPreCode: line.key } },
    look: measurementLook,
    opens: ({ Id }) => ['visit_details', { fId: Id, ...codes(line) }],
  })

const orders = ({ orderedBy, hqj_Li }: TimeLine): History<unknown> =>
  history<CustomerOrder>({
    request: { path: '/order/getListByCust', method: 'GET', fields: { query: orderedBy } },
    look: {
      leads: field('建立日期', 'CTime', { date: true }),
      by: ({ CustName, CustMob }) => joined`${CustName}(${CustMob})`,
      facts: [
        field('流水单号', 'SO'),
        field('预送日', 'Stime', { date: true }),
        field('分店', 'ComName'),
        field('销售员', 'StaffName'),
        field('金额', ({ TotalAmount }) => joined`￥${TotalAmount}`, { look: 'strong' }),
        field('地址', 'CustSendAddress', { wide: true }),
        field('备注', 'Remark', { wide: true }),
      ],
    },
    opens: ({ SO }) => ['order_details', { socode: SO, hqj_Li }],
  })

export const timeLines = { 接待记录: receptions, 跟进记录: followUps, 量房记录: measurements, 客户订单: orders }
export type TimeLineTab = keyof typeof timeLines
