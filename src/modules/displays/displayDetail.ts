import { productPicture } from '@/business/products/picture'
import type { Action } from '@/kit/action/action'
import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { type Loaded, type MasterDetail, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import type { Slot } from '@/kit/pictures/slots'
import { isTrue } from '@/kit/values'
import type { Display, StoredLine } from './records'

type Reply = MasterDetail<Display, StoredLine>
type Doc = Loaded<Display, Reply>

const form = 'frmBranchShow'
const { questionThenRight, rightThenQuestion } = changesOf({ form, number: 'strBillNo' })

const modify: Action<Doc> = [
  { stop: ({ master }) => isTrue(master.ifApprove) && '摆场单已锁定，不能修改' },
  { guard: 1000 },
  { right: 'M10I0602', form, refused: '没有[修改摆场申请单]权限,请联系管理员' },
  {
    edit: ({ reply }) => {
      const item = reply.item?.map((line) => ({ ...line, fPic: productPicture(line.fPic) })) ?? []
      return ['DisplayApplicationForm', { datacodeA: { ...reply, item }, hqj_li: false }]
    },
  },
]

const refusedPicture = '没有[上传图片]的权限,请联系管理员'
const mayAddPicture: Action<Doc> = [
  { stop: ({ master }) => isTrue(master.fAcc) && '摆场申请单已经财务核准不能上传图片！' },
  { stop: ({ master }) => isTrue(master.ifApprove) && '摆场申请单已经锁定不能上传图片！' },
  { guard: 1000 },
  { right: 'M10I0602', form, refused: refusedPicture, lost: '网络异常！ 手机爆炸' },
]
const slots = (['fpic', 'fImages1', 'fImages2', 'fImages3', 'fImages4'] as const).map(
  (name, index): Slot<Doc> => ({
    shows: ({ master }) => master[name],
    fill: {
      slot: index + 1,
      recordedAs: index,
      route: { record: '/BranchShow/fBranchShowUpLoadImage', number: 'strbillno' },
      allowed: mayAddPicture,
    },
  }),
)

const refusedApproval = '没有财务核准摆场摆场单的权限,请联系管理员'

export default documentDetail<Display, Reply>({
  title: '摆场申请单详情',
  number: 'strStkOutNo',
  load: (strBillNo) => ({ path: '/BranchShow/GetBranchShowItemBybillNo', fields: { strBillNo } }),
  titleButtons: [{ text: '修改', does: modify }],
  lead: field('单号', 'billNo'),
  sums: [field('摆场总数', 'fqtyAll')],
  fields: [
    field('申请人', 'staffName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('申请时间', 'Ctime', { date: true }),
    field('摆场时间', 'Stime', { date: true }),
    field('分店', 'ComName'),
    field('打印次数', 'PCount'),
    field('审批状态', 'fsuperior'),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: { caption: '相关图片', number: ({ master }) => master.billNo, subject: '摆场申请', slots },
  sections: [
    section(
      ({ item }: Reply) => item,
      [
        field('', 'ffgName'),
        field('品牌', 'fBrandCode'),
        field('标价', 'fStdUp'),
        field('定制', 'ffgCust', { wide: true }),
        field('备注', 'fRemark', { wide: true }),
        field('产品说明', 'fdescNote', { wide: true, when: ({ bshowdescNote }) => isTrue(bshowdescNote) }),
      ],
      {
        made: ({ fdz }) => isTrue(fdz),
        picture: ({ fPic }) => productPicture(fPic),
        beside: [field('产品编号', 'ffgcode'), field('颜色', 'fClrName'), field('规格', 'ffgdesc')],
        quantities: [
          field('数量', 'fQty'),
          field('采购数', 'fPchsQty'),
          field('入库数', 'finQty'),
          field('包件数', 'ffgpackpcs'),
        ],
      },
    ),
  ],
  toggles: [
    {
      ...locked('ifApprove', '已锁定', '锁定'),
      does: questionThenRight({
        title: '锁定摆场单',
        right: 'M10I0605',
        path: '/BranchShow/ApproveLockBranchShow',
      }),
      undoes: questionThenRight({
        title: '解锁摆场单',
        right: 'M10I0606',
        path: '/BranchShow/UnApproveLockBranchShow',
      }),
    },
    {
      ...approved('fAcc', '财务已核', '财务核准'),
      does: rightThenQuestion({
        right: 'M10I0607',
        refused: refusedApproval,
        title: '财务核准',
        confirm: '确定财务核准摆场单？',
        path: '/BranchShow/fAccBranchShow',
      }),
      undoes: rightThenQuestion({
        right: 'M10I0607',
        refused: refusedApproval,
        title: '取消财务核准',
        confirm: '确定取消财务核准摆场单？',
        path: '/BranchShow/UnfAccBranchShow',
      }),
    },
  ],
  approval: { shownBy: 'M10I0611', form, kind: '摆场申请单' },
})
