/*
 * Describes the list of stock count sheets, as data for `documentList`. A row opens its sheet with
 * number and type, and the sheet calls back through `hqj_pulldownRefresh` when it is left.
 */
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import { textOf } from '@/kit/values'
import type { StockCount } from './records'

export default documentList<StockCount>({
  title: '仓库盘点表',
  searchHint: '按盘点单号查询',
  pageSize: 7,
  // `method` stands after the spread so that it replaces the one from `documentRequest`: GET while
  // `ask.after` is empty, undefined once it is filled.
  request: (ask) => ({
    ...documentRequest('/StoCheck/GetStoCheckMstList')(ask),
    method: ask.after ? undefined : 'GET',
  }),
  filters: [
    {
      sets: 'strtype',
      start: 'unlock',
      options: [
        { label: '未锁定', value: 'unlock', count: 'SumunLock' },
        { label: '已锁定', value: 'lock' },
        { label: '未登账', value: 'unbuilded', count: 'SumUnBuilded' },
        { label: '已登账', value: 'builded' },
      ],
    },
  ],
  card: [
    field('盘点单', 'fsso'),
    field('仓库', 'fstoreName'),
    field('类型', ({ fType }) => (textOf(fType) === '1' ? '定制' : '常规')),
    field('账期', 'YM'),
    field('盘点人', 'fCheckUser'),
    field('时间', 'fCheckDate', { date: true }),
    field('监盘人', 'fApprove', { filled: true }),
    field('监盘时间', 'fApproveDate', { date: true, filled: true }),
    field('状态', 'ifScan'),
    field('已扫数量', 'fscanQtyall', { look: 'red' }),
    field('备注', 'fremark', { wide: true }),
  ],
  marks: [locked('ifApprove'), approved('ifBuilded', '已登账', '未登账')],
  // The type must travel as text, because the detail page tests it with a pattern: 1 becomes '1'
  // and opens the form for goods made to order.
  opens: ({ fsso, fType }) => ['Warehouse_detail', { strStkMoveInNo: fsso, hqj_instore: textOf(fType) }],
  offers: ['hqj_pulldownRefresh'],
})
