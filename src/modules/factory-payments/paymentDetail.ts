import { type BillPictures, billPicture, financeChanges, readFrom } from '@/business/finance/bills'
import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { type Loaded, type MasterDetail, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { toFiexds } from '@/kit/money'
import { isTrue } from '@/kit/values'
import Pencil from '~icons/ph/pencil-simple'
import { ofPrepayment } from './prepaid'
import type { FactoryPayment, OffsetOrderLine, PaidProduct, PaymentOrderLine } from './records'

interface Reply extends MasterDetail<FactoryPayment, PaymentOrderLine>, BillPictures {
  Itemffg: PaidProduct[]
  ItemRelation: OffsetOrderLine[]
}
type Doc = Loaded<FactoryPayment, Reply>

const form = 'frmPchsPayBill'
const { rightThenQuestion } = financeChanges(form)
const none = '没有更多数据了'

const refusedPicture = '没有[上传图片]的权限,请联系管理员'
const mayAddPicture = (lost: string): Action<Doc> => [
  { stop: ({ master }) => master.fsuperior === '发起审批' && '工厂付款单已发起审批不能上传图片！' },
  { stop: ({ master }) => isTrue(master.ifApprove) && '工厂付款单已经锁定不能上传图片！！！' },
  { stop: ({ master }) => isTrue(master.fBusApp) && '工厂付款单业务已审不能上传图片！！！' },
  { guard: 1000 },
  { right: 'M06I07I02', form, refused: refusedPicture, lost },
]

const edit: Action<Doc> = [
  { stop: ({ master }) => master.fsuperior === '发起审批' && '工厂付款单已发起审批不能修改！！！' },
  { stop: ({ master }) => isTrue(master.fAcc) && '工厂付款单已财务核准不能修改！！！' },
  { stop: ({ master }) => isTrue(master.ifApprove) && '工厂付款单已经锁定不能修改！！！' },
  { stop: ({ master }) => isTrue(master.fBusApp) && '工厂付款单业务已审不能修改！！！' },
  { guard: 1000 },
  { right: 'M06I07I02', form, method: 'POST', refused: '没有[修改工厂付款单]权限,请联系管理员' },
  {
    edit: ({ reply }) => [
      'FactoryPayment_Add',
      {
        datacodeA: reply.list,
        goodItems: reply.item,
        goodItemsRev: reply.Itemffg,
        goodItemsSOInfo: reply.ItemRelation,
        hqj_li: false,
      },
    ],
  },
]

export default documentDetail<FactoryPayment, Reply>({
  title: '工厂付款单详情',
  number: 'strBillNo',
  load: readFrom('/PchsPaybill/GetPchsPayBillItemByBill'),
  lead: field('付款单号', 'BillNo'),
  sums: [
    field('本次付款', 'PayAmount', { look: 'red' }),
    field('本次实付款', 'shouldPayAmount', { look: 'red' }),
    field('本次付款抵扣', 'OffsetAmount', { look: 'red' }),
  ],
  fields: [
    field('付款人', 'StaffName', { look: 'strong' }),
    field('建立日期', 'CreateDate', { date: true }),
    field('支出单据', 'SCBillNo', { empty: '(无)' }),
    field('付款类型', 'PType'),
    field('付款日期', 'PTime', { date: true }),
    field('归属品牌', 'ComName'),
    field('分店', 'BranchName'),
    field('付款方式', 'PayCode'),
    field('工厂名称', 'DistName'),
    field('应付总金额', 'PayTotalAmount'),
    field('产品金额', 'ffgAmountSUM'),
    field('已付金额', 'PayedAmount'),
    field('已付款比例', 'PayedRate'),
    field('本次付款比例', ({ PayRate }) => toFiexds(PayRate, 2), { look: 'red' }),
    field('手续费', 'fee'),
    field('账期', 'YM'),
    field('整单折扣', ({ fOffset }) => (isTrue(fOffset) ? '是' : '否')),
    field('审批状态', 'fsuperior', { look: 'red' }),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: {
    caption: '付款相关图片',
    number: ({ master }) => master.BillNo,
    subject: '工厂付款',
    slots: [
      { ...billPicture, fill: { route: { folder: 'pchspaybill' }, allowed: mayAddPicture('网络异常！') } },
      ...(['fImages1', 'fImages2', 'fImages3'] as const).map((name, index) => ({
        shows: ({ master }: Doc) => master[name],
        fill: {
          slot: index + 1,
          route: { record: '/pchsPaybill/fpchspayUpLoadImage', number: 'strBillNo' },
          allowed: mayAddPicture('网络异常！ 请稍后再试！'),
        },
      })),
    ],
  },
  sections: [
    section(
      ({ item }: Reply) => item,
      [
        field('订货单号', 'So'),
        field('工厂单号', 'CSSo'),
        field('发票号', 'InvoiceNo'),
        field('品牌区域', 'ComName'),
        field('单据日期', 'STime', { date: true }),
        field('已结算金额', 'PayedAmount'),
        field('已结算比例', 'PayedRate'),
        field('本次结算比例', ({ CurPayRate }) => toFiexds(CurPayRate, 2), { look: 'red' }),
        field('备注', 'Remark', { wide: true }),
      ],
      {
        tab: '付款采购单',
        number: 'ID',
        quantities: [
          field('单据金额', 'TotalAmount'),
          field('本次结算', 'PayAmount', { look: 'red' }),
          field('未结算金额', 'RestAmount'),
        ],
        apart: [
          ofPrepayment('预付单号', 'fFCbillNo'),
          ofPrepayment('预付款金额', 'fpreAmount'),
          ofPrepayment('本次冲账金额', 'frelationAmount', 'red'),
          ofPrepayment('预付已冲账', 'frelationedAmount'),
          ofPrepayment('付款已冲账', 'frelationedAmountSOSUM'),
        ],
        none,
      },
    ),
    section(
      ({ Itemffg }: Reply) => Itemffg,
      [
        field('产品名称', 'ffgName'),
        field('工厂单号', 'CSSo'),
        field('订货单号', 'So'),
        field('发票号', 'InvoiceNo'),
        field('品牌区域', 'ComName'),
        field('单据日期', 'STime', { date: true }),
        field('已结算比例', 'PayedRate'),
        field('客户订单', 'cso'),
        field('结算人', 'CreateUser'),
        field('付款类型', 'fffgPayType'),
        field('手工单号', 'scso'),
        field('批次', 'fBatchNo'),
        field('颜色', 'fclrname'),
        field('定制要求', 'ffgcust', { wide: true }),
        field('备注', 'Remark', { wide: true }),
        field('产品说明', 'fdescNote', { wide: true, when: ({ bshowdescNote }) => isTrue(bshowdescNote) }),
      ],
      {
        tab: '采购产品',
        number: 'fid',
        quantities: [
          field('产品金额', 'fAmount'),
          field('单据金额', 'TotalAmount'),
          field('已结算金额', 'PayedAmount'),
          field('未结算金额', 'RestAmount'),
        ],
        none,
      },
    ),
    section(
      ({ ItemRelation }: Reply) => ItemRelation,
      [
        field('订货单号', 'So'),
        field('工厂单号', 'CSSo'),
        field('发票号', 'InvoiceNo'),
        field('品牌区域', 'ComName'),
        field('单据日期', 'Stime'),
      ],
      {
        tab: '冲账明细',
        quantities: [
          field('单据金额', 'TotalAmount'),
          field('本次冲账金额', 'frelationAmount'),
          field('未结算金额', 'RestAmount'),
        ],
        apart: [
          field('预付单号', 'fFCbillNo'),
          field('预付款金额', 'fpreAmount'),
          field('已冲账金额', 'frelationedAmount', { look: 'red' }),
          field('付款已冲总账', 'frelationedAmountSOSUM', { look: 'red' }),
        ],
        none,
      },
    ),
  ],
  toggles: [
    {
      ...reviewed('fBusApp'),
      does: rightThenQuestion({
        right: 'M06I07I09',
        refused: '没有[业务核准工厂付款单]权限,请联系管理员',
        title: '业务核准',
        confirm: '确定业务核准吗？',
        path: '/PchsPaybill/fbusAppPchspayBill',
      }),
      undoes: rightThenQuestion({
        right: 'M06I07I09',
        refused: '没有[业务核准工厂付款单]权限,请联系管理员',
        title: '取消业务核准',
        confirm: '确定取消业务核准吗？',
        path: '/PchsPaybill/fUnbusAppPchspayBill',
      }),
    },
    {
      ...locked('ifApprove'),
      does: rightThenQuestion({
        right: 'M06I07I04',
        title: '锁定工厂付款单',
        path: '/PchsPaybill/ApproveLockPchspayBill',
      }),
      undoes: rightThenQuestion({
        right: 'M06I07I05',
        title: '解锁工厂付款单',
        path: '/PchsPaybill/UnApproveLockPchspayBill',
      }),
    },
    {
      ...approved('fAcc', '财务已核', '财务未核'),
      does: rightThenQuestion({
        right: 'M06I07I08',
        refused: '没有[核准工厂付款单]权限,请联系管理员',
        title: '财务核准',
        confirm: '确定财务核准工厂付款单？',
        path: '/pchsPaybill/fAccPchspayBill',
      }),
      undoes: rightThenQuestion({
        right: 'M06I07I08',
        refused: '没有[核准工厂付款单]权限,请联系管理员',
        title: '取消财务核准',
        confirm: '确定取消核准工厂付款单？',
        path: '/pchsPaybill/funAccPchspayBill',
      }),
    },
  ],
  main: { text: '修改', icon: Pencil, does: edit },
  approval: { shownBy: 'M06I07I10', form, kind: '工厂付款单' },
})
