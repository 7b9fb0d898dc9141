import type { Action } from '@/kit/action/action'
import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { namedFields } from '@/kit/card/namedFields'
import { type Loaded, type MasterDetail, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { pictureNamed, type Slot } from '@/kit/pictures/slots'
import { isOff, isTrue, textOf } from '@/kit/values'
import Pencil from '~icons/ph/pencil-simple'
import { cost } from './costs'
import { type PurchaseLine, type PurchaseOrder, purchaseFields } from './records'

interface Reply extends MasterDetail<PurchaseOrder, PurchaseLine> {
  /** The main picture, where one is filed under the order's number. */
  billnopic: { PicName: string | null }[] | null
}
type Doc = Loaded<PurchaseOrder, Reply>

const form = 'frmPchsOrder'
const { rightThenQuestion } = changesOf({ form, number: 'strSo' })

const modify: Action<Doc> = [
  { stop: ({ master }) => master.fsuperior === '发起审批' && '工厂订货单已发起审批不能修改！' },
  { stop: ({ master }) => isTrue(master.FAcc) && '工厂订货单已财务核准不能修改！' },
  { stop: ({ master }) => isTrue(master.IfApprove) && '工厂订货单已锁定不能修改！' },
  { stop: ({ master }) => isTrue(master.fBusApp) && '工厂订货单已业务审核不能修改！' },
  { guard: 1000 },
  { right: 'M10I01I02', form, method: 'POST', refused: '没有[修改工厂订货单]的权限,请联系管理员' },
  {
    edit: ({ reply }) => [
      'PchsOrder_Add',
      {
        datacodeA: reply.list,
        goodItems: reply.item?.map((line) => ({ ...line, fpic: pictureNamed(textOf(line.fpic)) })) ?? [],
        hqj_li: false,
      },
    ],
  },
]

const mayAddPicture = (refused: string): Action<Doc> => [
  { stop: ({ master }) => master.fsuperior === '发起审批' && '工厂订货单已发起审批不能上传图片！' },
  { stop: ({ master }) => isTrue(master.FAcc) && '工厂订货单已财务核准不能上传图片！' },
  { stop: ({ master }) => isTrue(master.IfApprove) && '工厂订货单已锁定不能上传图片！' },
  { stop: ({ master }) => isTrue(master.fBusApp) && '工厂订货单已业务审核不能上传图片！' },
  { guard: 1000 },
  { right: 'M10I01I02', form, refused, lost: '网络异常！ 手机爆炸' },
]
const mainPicture: Slot<Doc> = {
  shows: ({ master, reply }) => reply.billnopic?.[0]?.PicName || master.PicName,
  fill: { route: { folder: 'pchsorder' }, allowed: mayAddPicture('没有[上传变更图片]的权限,请联系管理员') },
}
const furtherPictures = (['fImages1', 'fImages2', 'fImages3'] as const).map(
  (name, index): Slot<Doc> => ({
    shows: ({ master }) => master[name],
    fill: {
      slot: index + 1,
      route: { record: '/PchsOrder/fPchsOrderUpLoadImage', number: 'strSO' },
      allowed: mayAddPicture('没有[工厂订货单]的权限,请联系管理员'),
    },
  }),
)

export default documentDetail<PurchaseOrder, Reply>({
  title: '工厂订货单详情',
  number: 'strSo',
  load: (strSo) => ({ path: '/PchsOrder/GetPchsOrderItemBySO', method: 'GET', fields: { strSo } }),
  lead: field('订货单号', 'SO'),
  sums: [field('订货总数', 'fqtyAll', { look: 'red' }), cost('订单总金额', 'TotalAmount', 'red')],
  fields: [
    field('经手人', 'StaffName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('品牌区域', 'ComName'),
    field('手工单号', 'CSSo'),
    field('发票单号', 'InvoiceNo'),
    field('订货日期', 'STime', { date: true }),
    cost('订单金额', 'OrderAmount', 'red'),
    cost('折扣', 'Discount', 'red'),
    cost('其它金额', 'OtherFei'),
    cost('折后金额', 'DisAmount', 'red'),
    cost('运费', 'YunFei'),
    field('打印次数', 'PCount', { look: 'red' }),
    field('工厂银行账号', 'Account', { wide: true }),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: {
    caption: '相关图片',
    number: ({ master }) => master.SO,
    subject: '工厂订货',
    slots: [mainPicture, ...furtherPictures],
  },
  sections: [
    section(
      ({ item }: Reply) => item,
      (line) => [
        field('', 'FfgName'),
        field('客户', 'CustName', { empty: '(无)' }),
        field('客户订单', 'CSO', { empty: '(无)' }),
        field('手工单号', 'SCSO', { empty: '(无)' }),
        field('仓库', ({ storeName }) => storeName ?? undefined),
        cost('折后价', 'forderup', 'red'),
        cost('金额', 'famount', 'red'),
        field('批次号', 'fBatchNo', { look: 'red' }),
        ...namedFields(line, purchaseFields),
        field('定制', 'FfgCust', { wide: true }),
        field('备注', 'FRemark', { wide: true }),
        field('产品说明', 'fdescNote', { wide: true, when: ({ bshowdescNote }) => !isOff(bshowdescNote) }),
      ],
      {
        number: 'fid',
        picture: ({ fpic }) => pictureNamed(textOf(fpic)),
        beside: [field('产品编号', 'Ffgcode'), field('颜色', 'FClrName', { empty: '(无)' }), field('规格', 'FfgDesc')],
        quantities: [field('良品数', 'FQty', { look: 'red' }), field('包件数', 'ffgpackpcs', { look: 'red' })],
      },
    ),
  ],
  toggles: [
    {
      ...reviewed('fBusApp', '业务已核', '业务未核'),
      does: rightThenQuestion({
        right: 'M10I01I16',
        title: '业务核准工厂订货单',
        path: '/PchsOrder/fBusAppPchsOrder',
      }),
      undoes: rightThenQuestion({
        right: 'M10I01I16',
        refused: '没有[业务核准工厂订货单]权限,请联系管理员',
        title: '取消业务核准工厂订货单',
        path: '/PchsOrder/funBusAppPchsOrder',
      }),
    },
    {
      ...locked('IfApprove', '已锁定', '锁定'),
      does: rightThenQuestion({
        right: 'M10I01I04',
        title: '锁定工厂订货单',
        path: '/PchsOrder/ApproveLockPchsOrder',
      }),
      undoes: rightThenQuestion({
        right: 'M10I01I05',
        title: '解锁工厂订货单',
        path: '/PchsOrder/unApproveLockPchsOrder',
      }),
    },
    {
      ...approved('FAcc', '已核准', '核准'),
      does: rightThenQuestion({
        right: 'M10I01I11',
        title: '财务核准',
        confirm: '确定财务核准吗？',
        path: '/PchsOrder/fAccLockPchsOrder',
        fields: { BfAcc: false },
      }),
      undoes: rightThenQuestion({
        right: 'M10I01I11',
        refused: '没有[财务核准]权限,请联系管理员',
        title: '取消财务核准',
        confirm: '取消财务核准吗？',
        path: '/PchsOrder/funAccLockPchsOrder',
      }),
    },
  ],
  main: { text: '修改', icon: Pencil, does: modify },
})
