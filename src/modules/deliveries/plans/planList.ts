import { ownStores } from '@/business/lookup/organisation'
import { field } from '@/kit/card/field'
import { approved, paid } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { joined } from '@/kit/values'
import type { DeliveryPlan } from '../records'
import { mondayOf, slashed } from './days'

/** When the customers of a store get their goods. */
export default documentList<DeliveryPlan, 'strSendtype' | 'strComCode' | 'strbilltype' | 'strDate'>({
  title: '客户配送计划表',
  key: 'fID',
  name: 'fCstName',
  searchHint: '按客户姓名/手机号查询',
  pageSize: 7,
  request: ({ search, page, pageSize, more, filters: { strDate, ...filters } }) => ({
    path: '/StoSendPlan/GetStoSendPlanList',
    method: more ? 'GET' : undefined,
    timeout: 60_000,
    fields: {
      strQuery: search,
      pageSize,
      pageIndex: page,
      ...filters,
      sStartDate: '',
      sEndDate: '',
      // What is late is told by this week's Monday; what has ended is listed from a day on once somebody has chosen one.
      strDate: filters.strSendtype === 'overed' ? slashed(strDate) : mondayOf(),
    },
  }),
  filters: [
    {
      sets: 'strSendtype',
      start: 'unSend',
      refreshes: true,
      options: [
        { label: '订单未配送', value: 'unSendPlan', count: 'SumunSendPlan' },
        { label: '近期未交', value: 'unSend', count: 'SumunSend' },
        { label: '延期', value: 'delay', count: 'Sumdelay' },
        { label: '已结束', value: 'overed' },
      ],
    },
    {
      sets: 'strDate',
      as: 'day',
      start: '',
      label: '起始日期',
      title: '请选择需要搜索订单的起始日期',
      when: ({ strSendtype }) => strSendtype === 'overed',
    },
    {
      sets: 'strComCode',
      as: 'picker',
      start: 'all',
      label: '分店',
      from: { ...ownStores, first: { text: '全部', value: '' } },
    },
    {
      sets: 'strbilltype',
      as: 'chips',
      start: 'all',
      options: [
        { label: '全部', value: 'all' },
        { label: '全款', value: 'allpayed' },
        { label: '未全款', value: 'Unallpayed' },
        { label: '财务核准', value: 'facc' },
        { label: '财务未核', value: 'unfacc' },
      ],
    },
  ],
  card: [
    field('客户名称', ({ fCstName, fcustmob }) => joined`${fCstName}（${fcustmob}）`),
    field('流水单号', 'fSO'),
    field('手工单号', 'fBillNo', { empty: '(无)' }),
    field('分店', 'ComName'),
    field('销售', 'fStaffName'),
    field('订单日期', 'fOrderDate', { date: true }),
    field('经手人', 'fSolveName'),
    field('联系电话', 'fCstTel'),
    field('安装情况', 'fInstallation'),
    field('客户地址', 'fCstAddress', { wide: true }),
    field('备注', 'fRemark', { wide: true }),
    field('订单备注', 'SORemark', { wide: true }),
  ],
  sums: [
    field('预订交期', 'fPreSendDate', { date: true }),
    field('订单金额', 'fAmount'),
    field('收款金额', 'PayedAmount'),
    field('确定交期', 'fSendDate', { date: true }),
  ],
  marks: [paid('fAllPayed'), approved('fAcc')],
  opens: ({ fID, fSO: strSO }, { filters: { strSendtype: strtype } }) => [
    'GetStoSendPlanList_details',
    { fID, strSO, strtype },
  ],
  add: [
    { guard: 1000 },
    {
      right: 'M02I0901',
      form: 'FrmSendPlan',
      method: 'POST',
      refused: '没有[添加客户配送计划表]权限,请联系管理员',
    },
    { open: () => ['GetStoSendPlanList_add', { hqj_li: true }] },
  ],
  watchesNetwork: true,
})
