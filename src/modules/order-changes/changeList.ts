import type { Action } from '@/kit/action/action'
import { type Field, field, type Value } from '@/kit/card/field'
import { locked, reviewed } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { isOff, joined } from '@/kit/values'
import type { ChangeRow } from './records'

const was = (label: string, value: Value<ChangeRow>, how: Partial<Field<ChangeRow>> = {}) =>
  field<ChangeRow>(label, value, { begins: true, ...how })
const is = (label: string, value: Value<ChangeRow>, how: Partial<Field<ChangeRow>> = {}) =>
  field<ChangeRow>(label, value, { look: 'red', ...how })
const hasListPrices = ({ bshowStdUp }: ChangeRow) => !isOff(bshowStdUp)
const hasDiscounts = ({ bshowdiscount }: ChangeRow) => !isOff(bshowdiscount)

const add: Action<unknown> = [
  { guard: 1000 },
  { right: 'M04I2901', form: 'frmOrderUpdate', refused: '没有[添加变更单]权限,请联系管理员' },
  { open: () => ['OrderChange_Add', {}] },
]

/** Changes that customers want in orders which are saved already. */
export default documentList<ChangeRow>({
  title: '客户订单变更列表',
  searchHint: '按手工单号/流水单号/变更记录号查询',
  pageSize: 7,
  request: ({ search, page, pageSize, filters: { strtype } }) => ({
    path: '/OrderGD/GetList',
    fields: { query: search, pageSize, pageIndex: page, strtype },
  }),
  filters: [
    {
      sets: 'strtype',
      start: 'all',
      options: [
        { label: '全部', value: 'all' },
        { label: '业务审核', value: 'unfbus', count: 'Sumunfbusapp' },
        { label: '业务已审', value: 'fbus' },
        { label: '未执行', value: 'unlock', count: 'SumunLock' },
        { label: '已执行', value: 'lock' },
      ],
    },
  ],
  card: [
    field('', 'CustName'),
    field('记录号', 'fsNo'),
    field('流水号', 'SO', { empty: '(无)' }),
    field('手工号', 'SCSo', { empty: '(无)' }),
    field('开单日期', 'CTime', { date: true }),
    field('分店', 'ComName'),
    field('手机', 'CustMob'),
    field('销售员', 'StaffName'),
    was('旧原价金额', 'OrderAmount', { when: hasListPrices }),
    is('改原价金额', 'OrderAmountNew', { when: hasListPrices }),
    was('原单折扣', ({ Discount }) => joined`${Discount}%`, { when: hasDiscounts }),
    is('改后折扣', ({ DiscountNew }) => joined`${DiscountNew}%`, { when: hasDiscounts }),
    was('订单金额', 'DisAmount'),
    is('改订单金额', 'DisAmountNew'),
    was('实收金额', 'RealAmount'),
    is('改实收金额', 'RealAmountNew'),
    was('原单交期', 'STime', { date: true }),
    is('改后交期', 'StimeNew', { date: true }),
    field('改单原因', 'GDReason', { wide: true }),
    field('备注', 'Remark', { wide: true }),
  ],
  sums: [
    field('订单总额', 'TotalAmount'),
    field('改订单总额', 'TotalAmountNew'),
    field('整单差额', 'TotalAmountDiff', { look: 'red' }),
  ],
  date: { label: '建立日期', value: 'CreateDate' },
  marks: [
    reviewed('fBusApp'),
    locked('IfApprove', '已执行', '未执行'),
    { kind: 'finished', flag: 'fForceApp', on: '强制执行', off: '强制执行' },
  ],
  opens: ({ fsNo }) => ['OrderChange_detail', { strSo: fsNo }],
  add,
  watchesNetwork: true,
})
