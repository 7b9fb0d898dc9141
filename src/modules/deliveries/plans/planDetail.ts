import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { documentDetail } from '@/kit/detail/documentDetail'
import { isTrue } from '@/kit/values'
import Pencil from '~icons/ph/pencil-simple'
import type { PlanRecord } from '../records'

const form = 'FrmSendPlan'
const { rightThenQuestion } = changesOf({ form, method: 'POST', number: 'strPrimaryKeyValue', lost: '网络异常' })
const mayNot = (what: string) => `没有[${what}客户配送计划表]权限,请联系管理员`

/** One plan, which can be ended, taken up again and changed; or an order that has none yet. */
export default documentDetail<PlanRecord, { item: PlanRecord[] | null }>({
  title: '客户配送计划表详情',
  number: 'fID',
  load: (strPrimaryKeyValue, { strSO, strtype: strSendtype }) => ({
    path: '/StoSendPlan/GetStoSendPlanItemByfid',
    fields: { strPrimaryKeyValue, strSO, strSendtype },
  }),
  master: (reply) => reply?.item?.[0],
  lead: field('客户姓名', 'fCstName'),
  sums: [field('收款金额', 'PayedAmount'), field('确定交期', 'fSendDate', { date: true })],
  fields: [
    field('经手人', 'fSolveName'),
    field('添加日期', 'fAddDate', { date: true }),
    field('流水单号', 'fSO'),
    field('手工单号', 'fBillNo', { empty: '(无)' }),
    field('联系电话', 'fCstTel'),
    field('分店', 'ComName'),
    field('销售', 'fStaffName'),
    field('订单日期', 'fOrderDate', { date: true }),
    field('预订交期', 'fPreSendDate', { date: true }),
    field('配送地址', 'fCstAddress', { wide: true }),
    field('备注', 'fRemark', { wide: true }),
    field('安装情况', 'fInstallation', { wide: true }),
  ],
  buttons: [
    {
      text: '启用',
      does: rightThenQuestion({
        right: 'M02I0903',
        refused: mayNot('启用'),
        title: '启用此客户配送计划表',
        confirm: '确定启用此客户配送计划表吗？',
        path: '/StoSendPlan/fUnOverSendPlan',
      }),
    },
    {
      text: '结束',
      does: rightThenQuestion({
        right: 'M02I0902',
        refused: mayNot('结束'),
        title: '结束此客户配送计划表',
        confirm: '确定结束此客户配送计划表吗？',
        path: '/StoSendPlan/fOverSendPlan',
      }),
    },
  ],
  main: {
    text: '修改',
    icon: Pencil,
    does: [
      { stop: ({ master }) => isTrue(master.fStatus) && '客户配送计划表已结束不能修改！', frees: true },
      { guard: 1000 },
      { right: 'M02I0902', form, method: 'POST', refused: mayNot('添加') },
      {
        edit: ({ master, reply }) => [
          'GetStoSendPlanList_add',
          { hqj_li: !master.fID, primaryTable: reply.item ?? [] },
        ],
      },
    ],
  },
})
