import { periodIsOpen } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { stockRequest, stockStates } from '@/kit/list/requests'
import type { GoodsIn } from './records'

export default documentList<GoodsIn>({
  title: '工厂入库单',
  searchHint: '按入库单号/送货单号/发票单号查询',
  pageSize: 7,
  request: stockRequest('/StoIn/GetStoInMstList'),
  filters: [stockStates('unFacc', 'SumunFacc')],
  card: [
    field('入库单号', 'stkInNo'),
    field('收货人', 'staffName'),
    field('发票单号', 'InvoiceNo', { empty: '(无)' }),
    field('品牌区域', 'ComName'),
    field('入库仓库', 'storeName'),
    field('送货单号', 'SCSendNo', { empty: '(无)' }),
    field('创建人', 'createUser', { empty: '(无)' }),
    field('备注', 'remark', { wide: true }),
  ],
  date: { label: '建立日期', value: 'stime' },
  marks: [locked('ifapprove'), approved('facc')],
  opens: ({ stkInNo }) => ['warehouseentryOrder_details', { strStkMoveInNo: stkInNo }],
  add: [
    { guard: 1000 },
    {
      right: 'M05I02I01',
      form: 'frmSendIn',
      refused: '没有[添加工厂入库单]权限,请联系管理员',
    },
    periodIsOpen,
    { open: () => ['StkInMst_Add'] },
  ],
  watchesNetwork: true,
})
