import { field } from '@/kit/card/field'
import { customerList } from './customerList'
import { outcomeStores } from './filters'
import type { Outcome } from './records'
import { callOrWrite, followUp } from './rowActions'
import type { OutcomeExtras } from './windows'

const states: Record<string, string> = { loss: '已流失', deal: '已成交', valid: '有效' }
export const stateOf = ({ CustStateType = 'loss' }: OutcomeExtras) => CustStateType
export const outcomeTitle = (extras: OutcomeExtras) =>
  states[stateOf(extras)] ? `销售机会【${states[stateOf(extras)]}】` : '销售机会'

/** The sales opportunities behind a figure: of a period, those that are open, won or lost. */
export default customerList<Outcome, 'comCode' | 'strBdate' | 'strEDate', OutcomeExtras>({
  title: outcomeTitle,
  key: 'fPreCode',
  name: 'CustName',
  days: 'ringed',
  fromFigure: ({ CustStateType }) => CustStateType !== undefined,
  pageSize: 10,
  request: ({ page, pageSize, filters, extras }) => ({
    path: '/precustomer/GetPreCstDealLossList',
    timeout: 10_000,
    fields: {
      ...filters,
      CustStateType: stateOf(extras),
      pagesize: pageSize,
      pageIndex: page,
      DtdType: extras.DtdType ?? 0,
      DtdTypeIndex: extras.DtdTypeIndex ?? 0,
      custtype: 0,
    },
  }),
  filters: [outcomeStores],
  panel: {
    lines: [
      [
        { sets: 'strBdate', as: 'day', start: ({ DTimeS = '' }) => DTimeS, label: '开始日期' },
        '至',
        { sets: 'strEDate', as: 'day', start: ({ DTimeE = '' }) => DTimeE, label: '结束日期' },
      ],
    ],
    button: '查询',
  },
  card: [
    field('导购', 'StaffName'),
    field('分店', 'ComName'),
    field('最近跟进', 'STime', { date: true }),
    field('地址', 'CustAddress', { wide: true }),
  ],
  rowActions: [followUp, callOrWrite],
  // Who has bought is a customer from then on, and known as such.
  opens: ({ fPreCode, CustCode }, { extras }) => {
    const isDeal = stateOf(extras) === 'deal'
    return [
      'customer_details',
      {
        datacode: isDeal ? CustCode : fPreCode,
        custtype: isDeal ? -1 : 0,
        CustStateType: stateOf(extras),
        hqj_li: false,
      },
    ]
  },
})
