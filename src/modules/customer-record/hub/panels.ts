import {
  type CustomerOrder,
  type FollowUpRow,
  followUpLook,
  type MeasurementRow,
  measurementLook,
  type ReceptionRow,
  receptionLook,
} from '@/business/customer/activities'
import { type Field, field } from '@/kit/card/field'
import { reviewed } from '@/kit/card/marks'
import { dayOf } from '@/kit/dates'
import { type History, history, picturesIn } from '@/kit/history/look'
import { isTrue, joined } from '@/kit/values'
import type { AfterSalesRow, EventRow, ReturnVisitRow, ServiceRow } from '../records'
import { codesOf, followUpCodes, type Hub } from './hub'

/** The customer as the pages of single activities show them. */
export const shown = ({ record }: Hub) => ({
  photo: record.HeadPortrait,
  name: record.CustName,
  Comname: record.Comname,
})

export const receptions = (hub: Hub): History<unknown> =>
  history<ReceptionRow>({
    request: { path: '/precustlist/getlist', method: 'GET', fields: { fPreCode: hub.datacode } },
    look: receptionLook(),
    counts: true,
    opens: ({ FID }) => ['record_details', { fId: FID, ...codesOf(hub), data: shown(hub) }],
  })

export const followUps = (hub: Hub): History<unknown> =>
  history<FollowUpRow>({
    request: { path: '/precustfollow/getlist', method: 'GET', fields: { fPreCode: hub.datacode } },
    look: followUpLook,
    opens: ({ FID }) => ['track_details', { fId: FID, ...followUpCodes(hub), data: shown(hub) }],
  })

export const measurements = (hub: Hub): History<unknown> =>
  history<MeasurementRow>({
    request: { path: '/volumeroom/getlist', method: 'GET', fields: { fPreCode: hub.datacode } },
    look: measurementLook,
    counts: true,
    opens: ({ Id }) => ['visit_details', { fId: Id, ...codesOf(hub), data: shown(hub) }],
  })

export const orders = ({ record }: Hub): History<unknown> =>
  history<CustomerOrder>({
    request: { path: '/order/getListByCust', method: 'GET', fields: { query: record.CustCode } },
    look: {
      leads: field('', ({ CustName, CustMob }) => joined`${CustName}（${CustMob}）`),
      by: ({ CTime }) => dayOf(CTime),
      facts: [
        field('分店', 'ComName'),
        field('流水单号', 'SO'),
        field('导购', 'StaffName'),
        field('订单总金额', ({ TotalAmount }) => joined`￥${TotalAmount}`, { look: 'strong' }),
      ],
    },
    opens: ({ SO }) => ['order_details', { socode: SO }],
  })

const told = <R>(label: string, value: Field<R>['value']) => field(label, value, { wide: true })

export const services = ({ record }: Hub): History<unknown> =>
  history<ServiceRow>({
    request: { path: '/revisit/getservicebycust', method: 'GET', fields: { custCode: record.CustCode } },
    look: {
      leads: field('提交日期', 'CreateDate', { date: true }),
      by: 'StaffName',
      facts: [
        field('服务日期', 'STime', { date: true }),
        field('服务类型', 'fServiceType'),
        field('分店', 'ComName'),
        told('服务项目', 'fService'),
        told('客户意见', 'fCust'),
        told('服务收获', 'fGet'),
        told('跟踪建议', 'fSuggest'),
      ],
      pictures: [{ label: '相关图片', value: ({ fCstServiceImages }) => picturesIn(fCstServiceImages) }],
    },
  })

export const afterSales = ({ record }: Hub): History<unknown> =>
  history<AfterSalesRow>({
    request: { path: '/revisit/getsaleservicebycust', method: 'GET', fields: { custCode: record.CustCode } },
    look: {
      leads: field('要求售后日期', 'fRequestDate', { date: true }),
      by: 'JobNum',
      facts: [
        field('处理日期', 'fProcessDate', { date: true }),
        field('分店', 'ComName'),
        told('售后需求', 'fRequest'),
        told('处理意见', 'fChargeSuggest'),
        told('处理方式', 'fProcess'),
        told('客户反馈', 'fFeedBack'),
        told('备注', 'fRemark'),
      ],
    },
  })

export const returnVisits = ({ datacode }: Hub): History<unknown> =>
  history<ReturnVisitRow>({
    request: { path: '/revisit/getlistbycust', method: 'GET', fields: { custCode: datacode } },
    look: {
      leads: field('', 'FAddDate', { date: true }),
      by: 'SUser',
      facts: [field('回访日期', 'STime', { date: true })],
    },
    opens: ({ FSO }) => ['ReturnVisit_detail', { strStkOutNo: FSO }],
  })

const took = (flag: keyof EventRow, word: string) => reviewed<EventRow>((row) => isTrue(row[flag]), word, word)

/** The business's own events that the customer came to. */
export const events = ({ datacode }: Hub): History<unknown> =>
  history<EventRow>({
    request: { path: '/Cust/GetCustActivityBycust', fields: { strcustcode: datacode } },
    rows: 'CustActivityItem',
    look: {
      leads: field('活动主题', 'ActivityName'),
      facts: [
        told('活动单号', 'billNo'),
        told('备注', 'fRemark'),
        told('', ({ fgetgiftsInfo, fBringfriendsinfo, fgetprizeresult, fgetGoldenEggsresult }) =>
          [fgetgiftsInfo, fBringfriendsinfo, fgetprizeresult, fgetGoldenEggsresult].filter(Boolean).join('  '),
        ),
      ],
      marks: [
        took('fsignin', '签到'),
        took('fgetgifts', '领礼品'),
        took('fgetGoldenEggs', '砸金蛋'),
        took('fBringfriends', '带新客'),
        took('fgetprize', '抽奖'),
      ],
    },
  })
