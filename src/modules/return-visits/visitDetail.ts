import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { finished, locked } from '@/kit/card/marks'
import { documentDetail } from '@/kit/detail/documentDetail'
import { isTrue, joined } from '@/kit/values'
import Pencil from '~icons/ph/pencil-simple'
import { isChecked, type ReturnVisit } from './records'
import VisitChecks from './VisitChecks.vue'

interface Reply {
  item: ReturnVisit[] | null
}

const { rightThenQuestion: change } = changesOf({ form: 'frmSendRevisit', number: 'strfso', guard: 1000 })

const text = (label: string, key: 'CustAddress' | 'FBMYYY' | 'FMYPJ' | 'FYLWT' | 'FJY' | 'FSuggest' | 'FRemark') =>
  field<ReturnVisit>(label, (visit) => visit[key] || '(无)', { wide: true })

export default documentDetail<ReturnVisit, Reply>({
  title: '回访记录详情',
  number: 'strStkOutNo',
  load: (strfso) => ({ path: '/CustRevisit/GetCustRevisitItemByfID', method: 'GET', fields: { strfso } }),
  master: ({ item }) => item?.[0],
  lead: field('回访单号', 'FSO'),
  fields: [
    field('回访人员', 'SUser'),
    field('', 'STime', { date: true }),
    field('下次回访', 'NextTime', { date: true }),
    field('关联单号', 'FSNo'),
    field('客户', ({ CustName, CustMob }) => joined`${CustName} (${CustMob})`, { wide: true }),
    field('分店', 'ComName'),
    field('销售员', 'fSalesMan'),
    field('回访类型', 'FSType'),
    field('满意度', 'FMYD'),
    field('客户订单来源', 'fOrderType', { wide: true }),
    field('客户归属分店', 'custComName', { wide: true }),
  ],
  sheets: [
    {
      heading: '回访情况',
      fields: [
        text('地址', 'CustAddress'),
        text('不满意原因', 'FBMYYY'),
        text('客户评价', 'FMYPJ'),
        text('遗留问题', 'FYLWT'),
        text('客户建议', 'FJY'),
        text('跟踪建议', 'FSuggest'),
        text('备注', 'FRemark'),
      ],
    },
  ],
  sections: [{ component: VisitChecks, when: ({ master }) => isChecked(master.FSType) }],
  toggles: [
    {
      ...locked('FIsApproved', '已锁定', '锁定'),
      does: change({ right: 'M02I13I04', title: '锁定回访记录', path: '/CustRevisit/ApproveLockCstRevisit' }),
      undoes: change({ right: 'M02I13I05', title: '解锁回访记录', path: '/CustRevisit/UnApproveLockCstRevisit' }),
    },
    {
      ...finished('FOver'),
      does: change({ right: 'M02I13I07', title: '结束回访记录', path: '/CustRevisit/SQLfoverCstRevisit' }),
      undoes: [{ guard: 1000 }, { stop: () => '回访记录已结束', frees: true }],
    },
  ],
  main: {
    text: '修改',
    icon: Pencil,
    does: [
      { stop: ({ master }) => isTrue(master.FIsApproved) && '回访记录已锁定不能修改！', frees: true },
      { guard: 1000 },
      { edit: ({ master }) => ['ReturnVisit_add', { datacodeA: master, hqj_li: false }] },
    ],
  },
})
