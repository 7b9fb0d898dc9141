import { periodIsOpen } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { stockRequest } from '@/kit/list/requests'
import type { TransferRow } from './records'

export default documentList<TransferRow>({
  title: '仓库调拨单',
  searchHint: '按调拨单号/手工单号/发票单号查询',
  pageSize: 7,
  request: stockRequest('/StoMove/GetStoMoveMstList'),
  filters: [
    {
      sets: 'strtype',
      start: 'unLock',
      options: [
        { label: '业务审核', value: 'unfBusApp', count: 'Sumunfbusapp' },
        { label: '未审核', value: 'unLock', count: 'SumunLock' },
        { label: '已审核', value: 'Lock' },
        { label: '未验收', value: 'unFacc', count: 'SumunFacc' },
        { label: '已验收', value: 'facc' },
      ],
    },
  ],
  card: [
    field('调拨单', 'stkMoveNo'),
    field('出库仓库', 'storeName'),
    field('入库仓库', 'storeName2'),
    field('经手人', 'createUser'),
    field('调拨类型', 'MoveType'),
    field('品牌区域', 'ComName'),
    field('发票单', 'InvoiceNo', { empty: '(无)' }),
    field('手工单', 'SCSendNo', { empty: '(无)' }),
    field('备注', 'remark', { wide: true }),
  ],
  date: { label: '建立日期', value: 'stime' },
  marks: [
    reviewed('fBusApp'),
    locked('ifapprove', '已审核', '未审核'),
    { kind: 'delivery', flag: 'fOver', on: '已验收', off: '未验收' },
    approved('facc', '财务已核', '财务未核'),
  ],
  opens: ({ stkMoveNo: strStkMoveNo }) => ['transferringOrder_details', { strStkMoveNo }],
  add: [
    { guard: 1000 },
    {
      right: 'M05I13I01',
      form: 'FrmStkDBD',
      refused: '没有[添加仓库调拨单]权限,请联系管理员',
    },
    periodIsOpen,
    { open: () => ['transferringOrder_add'] },
  ],
  watchesNetwork: true,
})
