import type { Action } from '@/kit/action/action'
import { alreadyDone, changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { namedFields } from '@/kit/card/namedFields'
import { type Loaded, type MasterDetail, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { pictureNamed } from '@/kit/pictures/slots'
import { isTrue, textOf } from '@/kit/values'
import { changedAmounts, cost, formerCost } from './costs'
import { type PurchaseChange, type PurchaseChangeLine, purchaseFields } from './records'

type Reply = MasterDetail<PurchaseChange, PurchaseChangeLine>

const form = 'frmPchsOrder'
const { rightThenQuestion } = changesOf({ form, number: 'strfsno' })

const mayAddPicture: Action<Loaded<PurchaseChange, Reply>> = [
  { stop: ({ master }) => isTrue(master.FAcc) && '订货变更单已财务核准不能上传图片！' },
  { stop: ({ master }) => isTrue(master.IfApprove) && '订货变更单已执行不能上传图片！' },
  { guard: 1000 },
  {
    right: 'M10I01I02',
    form,
    refused: '没有[订货变更单]的权限,请联系管理员',
    lost: '网络异常！ 手机爆炸',
  },
]

/** Everything is told twice, as it was before and as it is now. */
export default documentDetail<PurchaseChange, Reply>({
  title: '订货变更单详情',
  number: 'strSo',
  load: (strfsno) => ({ path: '/PchsOrderGD/GetPchsOrderItemGDByfsno', fields: { strfsno } }),
  lead: field('变更单号', 'fsno'),
  fields: [
    field('下单人', 'StaffName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('订货流水单', 'SO'),
    field('工厂订单号', 'CSSo'),
    field('品牌区域', 'ComName'),
    field('变更日期', 'fsDate', { date: true }),
    field('分店', 'BranchName'),
    field('总件数', 'fSumQty'),
    field('发票号', 'InvoiceNo', { wide: true }),
    ...changedAmounts,
    formerCost('原佣金', 'OtherFei2'),
    cost('改佣金', 'OtherFei', 'red'),
    formerCost('原订单总金额', 'TotalAmount2'),
    cost('改订单总金额', 'TotalAmount', 'red'),
    formerCost('原运费', 'YunFei2'),
    cost('改运费', 'YunFei', 'red'),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: {
    caption: '相关图片',
    number: ({ master }) => master.fsno,
    subject: '工厂订货',
    slots: [
      {
        shows: ({ master }) => master.fImages,
        fill: {
          slot: 0,
          route: { record: '/PchsOrderGD/fPchsOrderGDUpLoadImage', number: 'strfsno' },
          allowed: mayAddPicture,
        },
      },
    ],
  },
  sections: [
    section(
      ({ item }: Reply) => item,
      (line) => [
        field('', 'FfgName'),
        field('客户', 'CustName', { empty: '(无)' }),
        field('客户交期', 'SoStime', { date: true }),
        field('订货单号', 'SO', { empty: '(无)' }),
        field('手工单号', 'CSO', { empty: '(无)' }),
        field('原颜色', 'FClrName', { begins: true }),
        field('改后颜色', 'FClrName2', { look: 'red' }),
        formerCost('原单价', 'FStdUp2'),
        cost('改单价', 'FStdUp', 'red'),
        formerCost('原折扣', 'FgDiscount2'),
        cost('改折扣', 'FgDiscount', 'red'),
        formerCost('原折后价', 'fPchsUp2'),
        cost('改折后价', 'fPchsUp', 'red'),
        formerCost('原金额', 'famount2'),
        cost('改金额', 'famount', 'red'),
        field('原批次号', 'fBatchNo2', { begins: true }),
        field('改批次号', 'fBatchNo', { look: 'red' }),
        ...namedFields(line, purchaseFields),
        field('定制', 'FfgCust', { wide: true }),
        field('备注', 'Remark', { wide: true }),
        field('订单备注', 'OrderRemark', { wide: true }),
      ],
      {
        number: 'fid',
        picture: ({ fpic }) => pictureNamed(textOf(fpic)),
        beside: [field('产品编号', 'Ffgcode'), field('规格', 'FfgDesc'), field('状态', 'ftype', { look: 'red' })],
        quantities: [field('原数量', 'FQty2', { begins: true }), field('改数量', 'FQty', { look: 'red' })],
      },
    ),
  ],
  toggles: [
    {
      ...locked('IfApprove', '已执行', '执行'),
      does: rightThenQuestion({
        right: 'M10I01I04',
        title: '执行订货变更单',
        path: '/PchsOrderGD/ApproveLockPchsOrderGD',
      }),
      undoes: alreadyDone('订货变更单已执行，不能解锁！'),
    },
    {
      ...approved('FAcc', '已核准', '核准'),
      does: rightThenQuestion({
        right: 'M10I01I11',
        title: '财务核准',
        confirm: '确定财务核准吗？',
        path: '/PchsOrderGD/fAccLockPchsOrderGD',
      }),
      undoes: rightThenQuestion({
        right: 'M10I01I11',
        refused: '没有[财务核准]权限,请联系管理员',
        title: '取消财务核准',
        confirm: '取消财务核准吗？',
        path: '/PchsOrderGD/funAccLockPchsOrderGD',
      }),
    },
  ],
})
