import type { Action } from '@/kit/action/action'
import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { type Loaded, type MasterDetail, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { pictureNamed } from '@/kit/pictures/slots'
import { isOff, isTrue, joined } from '@/kit/values'
import type { FactoryReturn, FactoryReturnLine } from './records'

type Reply = MasterDetail<FactoryReturn, FactoryReturnLine>

const form = 'frmPchsReturn'
const { rightThenQuestion, questionThenRight } = changesOf({ form, number: 'strStkRetNo' })

const seesCosts = ({ bshowCostUp }: { bshowCostUp: number }) => !isOff(bshowCostUp)

const refusedPicture = '没有[修改工厂退货单]的权限,请联系管理员'
const mayAddPicture: Action<Pick<Loaded<FactoryReturn>, 'master'>> = [
  { stop: ({ master }) => master.fsuperior === '发起审批' && '工厂退货单已经发起审批不能上传图片！' },
  { stop: ({ master }) => isTrue(master.facc) && '工厂退货单已财务核准不能上传图片！' },
  { stop: ({ master }) => isTrue(master.ifapprove) && '工厂退货单已锁定不能上传图片！' },
  { guard: 1000 },
  { right: 'M05I03I02', form, refused: refusedPicture, lost: '网络异常！ 手机爆炸' },
]

export default documentDetail<FactoryReturn, Reply>({
  title: '工厂退货单详情',
  number: 'strStkRetNo',
  load: (strStkRetNo) => ({
    path: '/StoPchsReturn/GetStoPchsReturnItemByStkRetNo',
    method: 'GET',
    fields: { strStkRetNo },
  }),
  lead: field('退货单号', 'StkRetNo'),
  sums: [field('退货总数', 'fsendqtyAll'), field('退货总成本', 'fCostAmountAll', { when: seesCosts })],
  fields: [
    field('经手人', 'staffName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('品牌区域', 'ComName'),
    field('发票单号', 'InvoiceNo'),
    field('退货仓库', 'storeName'),
    field('工厂退货单号', 'SCSendNo'),
    field('退货日期', 'stime', { date: true }),
    field('打印次数', 'PCount'),
    field('退货类型', 'frettype'),
    field('审批状态', 'fsuperior'),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: {
    caption: '相关图片',
    number: ({ master }) => master.StkRetNo,
    subject: '工厂退货',
    slots: [
      {
        shows: ({ master }) => master.fpic,
        fill: {
          slot: 0,
          route: { record: '/StoPchsReturn/fStoPchsReturnUpLoadImage', number: 'strStkRetNo' },
          allowed: mayAddPicture,
        },
      },
    ],
  },
  sections: [
    section(
      ({ item }: Reply) => item,
      [
        field('', 'ffgName'),
        field('退货单号', ({ StkRetNo, fid }) => joined`${StkRetNo || '(无)'}（${fid}）`, { wide: true }),
        field('客户名称', 'custName', { empty: '(无)' }),
        field('包件数', 'ffgpackpcs'),
        field('品牌', 'fBrandCode'),
        field('仓位', 'SPositionCode'),
        field('批次', 'fBatchNo'),
        field('成本价', 'fCostUP', { when: seesCosts }),
        field('成本金额', 'fCostAmount', { when: seesCosts }),
        field('定制', 'ffgCust', { wide: true }),
        field('备注', 'fremark', { wide: true }),
        field('产品说明', 'fdescNote', { wide: true, when: ({ bshowdescNote }) => !isOff(bshowdescNote) }),
      ],
      {
        picture: ({ fPic }) => pictureNamed(fPic ?? ''),
        beside: [field('产品编号', 'ffgcode'), field('颜色', 'fClrName', { empty: '(无)' }), field('规格', 'ffgdesc')],
        quantities: [field('退货数', 'fsendQty'), field('不良数', 'fsendNgQty', { look: 'red' })],
      },
    ),
  ],
  toggles: [
    {
      ...locked('ifapprove'),
      does: rightThenQuestion({
        right: 'M05I03I04',
        title: '锁定工厂退货单',
        path: '/StoPchsReturn/ApproveLockStoPchsReturn',
      }),
      undoes: rightThenQuestion({
        right: 'M05I03I05',
        title: '解锁工厂退货单',
        path: '/StoPchsReturn/UnApproveLockStoPchsReturn',
      }),
    },
    {
      ...approved('facc'),
      does: questionThenRight({
        title: '财务核准',
        confirm: '确定财务核准吗？',
        right: 'M05I03I08',
        path: '/StoPchsReturn/faccStoPchsReturn',
      }),
      undoes: questionThenRight({
        title: '取消财务核准',
        confirm: '取消财务核准吗？',
        right: 'M05I03I08',
        refused: '没有[财务核准]权限,请联系管理员',
        path: '/StoPchsReturn/unfaccStoPchsReturn',
      }),
    },
  ],
  approval: { shownBy: 'M05I03I11', form, kind: '工厂退货单' },
})
