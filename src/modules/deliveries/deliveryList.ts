import { dialPhoneLink } from '@/business/contact'
import { periodIsOpen } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { stockRequest, stockStates } from '@/kit/list/requests'
import { dispatchState } from './dispatch'
import { dispatch } from './dispatching'
import type { Delivery } from './records'

export default documentList<Delivery, 'strtype' | 'strSendState'>({
  title: '客户送货单',
  searchHint: '按送货单号/手工单号/发票单号查询',
  pageSize: 7,
  request: stockRequest('/StoOut/GetStoOutMstList'),
  filters: [
    stockStates('unFacc', 'SumunFacc'),
    {
      sets: 'strSendState',
      start: 'all',
      as: 'chips',
      options: [
        { label: '全部', value: 'all' },
        { label: '未派单', value: 'none', count: 'sumUnsendJob' },
        { label: '待配送', value: 'ready', count: 'sumsendJob' },
        { label: '配送中', value: 'send', count: 'sumsending' },
        { label: '安装中', value: 'install' },
        { label: '已完成', value: 'over' },
      ],
    },
  ],
  card: [
    field('送货单号', 'stkOutNo'),
    field('客户', 'custName'),
    field('电话', 'CustMob', {
      does: dialPhoneLink(({ custName, CustMob }) => ({ name: custName, mobile: CustMob })),
    }),
    field('地址', 'CustSendAddress', { wide: true }),
    field('导购员', 'SOStaffName'),
    field('建立时间', 'CreateDate', { date: true }),
    field('流水单号', 'SO', { empty: '(无)' }),
    field('手工单号', 'SCSo', { empty: '(无)' }),
    field('品牌区域', 'branchName'),
    field('出库仓库', 'storeName'),
    field('出库日期', 'stime', { date: true }),
    field('约定送货', 'TSTime', { date: true }),
    field('安装师傅', 'staffName'),
    field('送货司机', 'SJName'),
    field('备注', 'remark', { wide: true }),
  ],
  marks: [reviewed('fBusApp', '业务已核', '业务未核'), locked('ifapprove'), approved('facc'), dispatchState],
  rowActions: [{ text: '配送派单', does: [{ guard: 1000 }, { edit: dispatch }, { reload: true }] }],
  opens: ({ stkOutNo }) => ['warehouseSendOuttryOrder_details/office', { strStkOutNo: stkOutNo }],
  add: [
    { guard: 1000 },
    {
      right: 'M04I05I01',
      form: 'frmSendOut',
      refused: '没有[添加客户送货单]权限,请联系管理员',
    },
    periodIsOpen,
    { open: () => ['StkOutMst_add'] },
  ],
})
