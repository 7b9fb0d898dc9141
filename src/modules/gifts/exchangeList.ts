import { field } from '@/kit/card/field'
import { days } from '@/kit/list/days'
import { documentList } from '@/kit/list/documentList'
import type { ExchangeRow } from './records'

/** What customers got for their points. */
export default documentList<ExchangeRow, 'DTStart' | 'DTEnd'>({
  title: '积分兑换记录',
  searchHint: '请输入客户姓名/手机号',
  search: { among: ['CustName', 'CustMob'], neverAsks: true },
  request: ({ filters }) => ({
    path: '/CustPointsChange/GetCustPointsChangeList',
    timeout: 10_000,
    fields: { strcust: '', ...filters },
  }),
  filters: [],
  panel: { ...days('DTStart', 'DTEnd', 30), clearsSearch: true },
  // A gift can have been chosen twice for one exchange.
  key: (row) => JSON.stringify(row),
  card: [
    field('客户姓名', 'CustName'),
    field('手机号', 'CustMob'),
    field('VIP卡号', 'hCardID'),
    field('产品名称', 'ffgName', { look: 'strong', wide: true }),
    field('产品代号', 'ffgCode'),
    field('颜色', 'fClrName'),
    field('规格尺寸', 'ffgdesc'),
    field('兑换日期', 'hDate', { date: true }),
    field('兑换分店', 'ComName'),
    field('经手人', 'StaffName'),
    field('记录号', 'hNO'),
    field('出库单号', 'hStkOutNo'),
    field('仓库名称', 'storeName'),
    field('仓位', 'SPositionName'),
    field('批次', 'fBatchNo'),
    field('建立人', 'CreateUser'),
    field('建立日期', 'CreateDate', { date: true }),
    field('修改人', 'EditUser'),
    field('修改日期', 'EditDate'),
    field('兑换原因', 'hReason', { wide: true }),
    field('备注', 'hRemark', { wide: true }),
  ],
  sums: [
    field('所需积分', 'hPoints', { look: 'red' }),
    field('数量', 'fQty', { look: 'red' }),
    field('消费积分', 'hTotalPoints', { look: 'red' }),
  ],
  opens: ({ CustCode }) => ['customerReturnNote_details', { strcustcode: CustCode }],
  add: [{ open: () => ['PointsManagement_add'] }],
})
