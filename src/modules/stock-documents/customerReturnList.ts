import { dialPhoneLink } from '@/business/contact'
import { periodIsOpen } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { stockRequest } from '@/kit/list/requests'
import type { CustomerReturn } from './records'

export default documentList<CustomerReturn>({
  title: '客户退货单',
  searchHint: '按退货单号/手工单号/客户订单号查询',
  pageSize: 7,
  request: stockRequest('/StoReturn/GetStoReturnMstList'),
  filters: [
    {
      sets: 'strtype',
      start: 'unLock',
      options: [
        { label: '业务审核', value: 'unfbusapp', count: 'Sumunfbusapp' },
        { label: '未锁定', value: 'unLock', count: 'SumunLock' },
        { label: '已锁定', value: 'Lock' },
        { label: '未核准', value: 'unFacc', count: 'SumunFacc' },
        { label: '已核准', value: 'facc' },
      ],
    },
  ],
  card: [
    field('退货单号', 'StkRetNo'),
    field('客户', 'custName'),
    field('电话', 'CustMob', {
      does: dialPhoneLink(({ custName, CustMob }) => ({ name: custName, mobile: CustMob })),
    }),
    field('地址', 'CustSendAddress', { wide: true }),
    field('收货人', 'staffName'),
    field('建立日期', 'stime', { date: true }),
    field('流水单号', 'SO', { empty: '(无)' }),
    field('手工单号', 'SCSo', { empty: '(无)' }),
    field('分店', 'branchName'),
    field('退货仓库', 'storeName'),
    field('备注', 'remark', { wide: true }),
  ],
  marks: [reviewed('fBusApp'), locked('ifapprove'), approved('facc')],
  opens: ({ StkRetNo }) => ['customerReturnNote_Details', { strStkRetNo: StkRetNo }],
  add: [
    { guard: 1000 },
    {
      right: 'M04I06I01',
      form: 'frmCustReturn',
      refused: '没有[添加客户退货单]权限,请联系管理员',
    },
    periodIsOpen,
    { open: () => ['StkCustReturn_Add'] },
  ],
  watchesNetwork: true,
})
