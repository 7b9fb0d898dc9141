import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { locked } from '@/kit/card/marks'
import { section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { isTrue } from '@/kit/values'
import type { CheckItem, Patrol, PatrolReply } from './records'

const form = 'frmShopInspection'
const { questionThenRight } = changesOf({ form, number: 'strfsNo' })

export default documentDetail<Patrol, PatrolReply>({
  title: '巡店管理详情',
  number: 'strfsNo',
  load: (strfsNo) => ({ path: '/ShopInspection/GetShopInspectionItem', method: 'GET', fields: { strfsNo } }),
  lead: field('巡店流水号', 'fsNo'),
  sums: [field('总体评分', 'fOverallScore', { look: 'red' }), field('分数合计', 'fTotalScore', { look: 'red' })],
  fields: [
    field('分店', 'ComName'),
    field('销售员', 'fStaffNumName'),
    field('巡店日期', 'fStime', { date: true }),
    field('建立人', 'CreateUser'),
    field('建立日期', 'CreateDate', { date: true }),
    field('修改人', 'EUser', { filled: true }),
    field('修改时间', 'EditDate', { wide: true }),
    field('备注', 'fRemark', { wide: true }),
  ],
  sections: [
    section(
      ({ item }: PatrolReply) => item,
      [
        field<CheckItem>('', 'fItemnameall'),
        field('', 'fItemTypeNameall', { wide: true }),
        field('', 'fExplainall', { wide: true }),
        field('备注', 'fremarkall', { wide: true }),
      ],
      { figure: field('分数', 'fscoreall') },
    ),
  ],
  toggles: [
    {
      ...locked('ifApprove'),
      does: questionThenRight({
        right: 'M04I4005',
        refused: '没有[锁定巡店管理]权限,请联系管理员',
        title: '锁定此巡店管理单',
        path: '/ShopInspection/ApproveLockShopInspection',
      }),
      undoes: questionThenRight({
        right: 'M04I4004',
        refused: '没有[解锁巡店管理]权限,请联系管理员',
        title: '解锁此巡店管理单',
        path: '/ShopInspection/UnApproveShopInspection',
      }),
    },
  ],
  main: {
    text: '修改',
    does: [
      { stop: ({ master }) => isTrue(master.ifApprove) && '此巡店管理单已锁定，不能修改！' },
      { guard: 1000 },
      { right: 'M04I4002', form, refused: '没有[修改巡店管理]权限,请联系管理员' },
      { edit: ({ reply }) => ['ShopPatrolManagement_add', { hqj_li: 2, datacodeA: reply }] },
    ],
  },
})
