import { type Action, periodIsOpen } from '@/kit/action/action'
import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { namedFields, ownFields } from '@/kit/card/namedFields'
import { type Loaded, type MasterDetail, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import type { Slot } from '@/kit/pictures/slots'
import { checkPrinter, printLabels } from '@/kit/print/printing'
import type { PackageLabel } from '@/kit/scan/label'
import { scanProduct } from '@/kit/scan/scanProduct'
import { isOff, isTrue, rowsIn, textOf } from '@/kit/values'
import Pencil from '~icons/ph/pencil-simple'
import Printer from '~icons/ph/printer'
import Code from '~icons/ph/qr-code'
import { packageLabel } from './packageLabel'
import type { GoodsIn, GoodsInLine } from './records'

type Reply = MasterDetail<GoodsIn, GoodsInLine>
type Doc = Loaded<GoodsIn, Reply>

const form = 'frmSendIn'
const { rightThenQuestion } = changesOf({ form, number: 'strStkInNo', lost: '网络异常' })

const modify: Action<Doc> = [
  { stop: ({ master }) => isTrue(master.facc) && '工厂入库单已财务核准不能修改！' },
  { stop: ({ master }) => isTrue(master.ifapprove) && '工厂入库单已锁定不能修改！' },
  { guard: 1000 },
  { right: 'M05I02I02', form, method: 'POST', refused: '没有[修改工厂入库单]权限,请联系管理员' },
  periodIsOpen,
  { edit: ({ reply }) => ['StkInMst_Add', { datacodeA: reply.list, goodItems: reply.item, hqj_li: false }] },
]

const mayAdd = (refused: string): Action<Doc> => [
  { guard: 1000 },
  { right: 'M05I02I02', form, refused, lost: '网络异常！ 手机爆炸' },
]
const mainPicture: Slot<Doc> = {
  shows: ({ master }) => master.fpic,
  fill: {
    route: {
      tells: (strStkInNo, strStkInImage) => ({ path: '/StoIn/StkUpLoadImage', fields: { strStkInNo, strStkInImage } }),
    },
    allowed: [
      { stop: ({ master }) => isTrue(master.ifapprove) && '工厂入库单已经锁定不能上传图片！！！' },
      ...mayAdd('没有[上传图片]的权限,请联系管理员'),
    ],
  },
}
const furtherPictures = (['fImages1', 'fImages2', 'fImages3'] as const).map(
  (name, index): Slot<Doc> => ({
    shows: ({ master }) => master[name],
    fill: {
      slot: index + 1,
      route: { record: '/StoIn/fStoInUpLoadImage', number: 'strStkInNo' },
      allowed: [
        { stop: ({ master }) => isTrue(master.facc) && '工厂入库单已经财务核准不能上传图片！' },
        { stop: ({ master }) => isTrue(master.ifapprove) && '工厂入库单已经锁定不能上传图片！' },
        ...mayAdd('没有[上传变更图片]的权限,请联系管理员'),
      ],
    },
  }),
)

/** Each package of a line gets a label of its own. */
const print: Action<GoodsInLine> = [
  { guard: 'untilReply' },
  { does: async (_, here) => (await checkPrinter(here)) !== 'lost' },
  {
    ask: (line) => ({
      path: '/StoIn/GetBarCodeString',
      fields: {
        strStkInNo: line.stkInNo,
        strSO: line.SO,
        strCSO: line.CSO,
        strfID: line.fid,
        strffgcode: line.ffgcode,
        strfClrCode: line.fClrCode,
        strSPositionCode: line.SPositionCode,
        strfBatchNo: line.fBatchNo,
      },
    }),
    lost: '网络异常！异常代码 DescSum',
  },
  {
    does: (line, here, labels) =>
      printLabels(
        here,
        rowsIn<PackageLabel>(labels).map((label) => packageLabel(line, label)),
      ),
  },
]

const searched = ['ffgcode', 'custName', 'fClrName', 'CSO', 'SO', 'ffgName'] as const

export default documentDetail<GoodsIn, Reply>({
  title: '工厂入库单详情',
  number: 'strStkMoveInNo',
  load: (strStkInNo) => ({ path: '/StoIn/GetStoInItemByStkNo', method: 'GET', fields: { strStkInNo } }),
  titleButtons: [{ text: '打印机', icon: Printer, does: [{ guard: 1000 }, { open: () => ['PrintCode_detail'] }] }],
  lead: field('入库单号', 'stkInNo'),
  sums: [
    field('入库总数', 'fsendqtyAll'),
    field('入库总成本', 'fCostAmountAll', { when: ({ bshowCostUp }) => !isOff(bshowCostUp) }),
  ],
  fields: [
    field('经手人', 'staffName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('品牌区域', 'ComName'),
    field('送货单号', 'SCSendNo'),
    field('入库仓库', 'storeName'),
    field('发票单号', 'InvoiceNo'),
    field('出库日期', 'stime', { date: true }),
    field('创建人', 'createUser', { empty: '(无)' }),
    field('打印次数', 'PCount'),
    field('发货日期', 'CSSTime'),
    field('备注', 'remark', { wide: true }),
  ],
  pictures: {
    caption: '入库图片',
    number: ({ master }) => master.stkInNo,
    subject: '工厂入库',
    slots: [mainPicture, ...furtherPictures],
  },
  sections: [
    section(
      ({ item }: Reply) => item,
      (line) => [
        field('', 'ffgName'),
        field('品牌', 'fbrandCode'),
        field('包件数', 'ffgpackpcs'),
        field('仓位', 'SPositionCode', { look: 'strong' }),
        field('批次', 'fBatchNo'),
        ...namedFields(line, ownFields),
        field('成本价', 'fCostUP', { when: ({ bshowCostUp }) => isTrue(bshowCostUp) }),
        field('成本金额', 'fCostAmount', { when: ({ bshowCostUp }) => isTrue(bshowCostUp) }),
        field('定制', 'ffgCust', { wide: true }),
        field('备注', 'fremark', { wide: true }),
        field('产品说明', 'fdescNote', { wide: true, when: ({ bshowdescNote }) => isTrue(bshowdescNote) }),
      ],
      {
        number: 'fid',
        beside: [
          field('产品编号', 'ffgcode'),
          field('客户名称', 'custName', { empty: '(无)' }),
          field('颜色', 'fClrName', { empty: '(无)' }),
          field('规格', 'ffgdesc'),
          field('客户订单', 'CSO'),
          field('采购单', 'SO'),
        ],
        quantities: [
          field('发货数', 'fCSSendQty'),
          field('误差数', 'fErrQty', { look: 'red' }),
          field('已入数', 'fSendedQty'),
          field('采购数', 'fQty'),
          field('良品数', 'fsendQty'),
          field('不良数', 'fsendNgQty', { look: 'red' }),
        ],
        search: {
          hint: '请输入产品编号/产品名称',
          finds: (line, text) => searched.some((name) => textOf(line[name]).includes(text)),
          scan: scanProduct,
        },
        none: '------没有搜索到产品明细------',
        buttons: [{ text: '打印标签', icon: Code, does: print }],
      },
    ),
  ],
  toggles: [
    {
      ...locked('ifapprove', '已锁定', '锁定'),
      does: rightThenQuestion({
        right: 'M05I02I04',
        refused: '没有[锁定入库订单]权限,请联系管理员',
        title: '锁定入库单',
        path: '/StoIn/ApproveLockStoIn',
      }),
      undoes: rightThenQuestion({
        right: 'M05I02I05',
        refused: '没有[解锁入库订单]权限,请联系管理员',
        title: '解锁入库单',
        path: '/StoIn/UnApproveLockStoIn',
      }),
    },
    {
      ...approved('facc', '已核准', '核准'),
      does: rightThenQuestion({
        right: 'M05I02I10',
        title: '财务核准',
        confirm: '确定财务核准吗？',
        path: '/StoIn/fAccLockStoIn',
        fields: { BfAcc: false },
      }),
      undoes: rightThenQuestion({
        right: 'M05I02I10',
        refused: '没有[财务核准]权限,请联系管理员',
        title: '取消财务核准',
        confirm: '取消财务核准吗？',
        path: '/StoIn/UnfAccLockStoIn',
      }),
    },
  ],
  main: { text: '修改', icon: Pencil, does: modify },
})
