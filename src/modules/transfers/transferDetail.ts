import { productPicture } from '@/business/products/picture'
import { type Action, periodIsOpen, type Step } from '@/kit/action/action'
import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { type Loaded, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { scanProduct } from '@/kit/scan/scanProduct'
import { isOff, isTrue, textOf } from '@/kit/values'
import type { Transfer, TransferLine, TransferReply } from './records'

type Doc = Loaded<Transfer, TransferReply>

const form = 'FrmStkDBD'
const { rightThenQuestion } = changesOf({ form, number: 'strStkMoveNo' })

/** Whoever may change a transfer, in a month that isn't being closed. */
export const mayModify: Step<unknown>[] = [
  {
    right: 'M05I13I02',
    form,
    refused: '没有[修改仓库调拨单]权限,请联系管理员',
  },
  periodIsOpen,
]
const modify: Action<Doc> = [
  { guard: 1000 },
  ...mayModify,
  { stop: ({ master }) => isTrue(master.ifapprove) && '仓库调拨单已经审核不能修改！！！' },
  { edit: ({ reply }) => ['transferringOrder_details/lines', { datacodeA: reply }] },
]

const pictured: [keyof Transfer, string][] = [
  ['facc', '财务核准'],
  ['fOver', '验收'],
  ['ifapprove', '锁定'],
  ['fBusApp', '业务审核'],
]
const mayAddPicture: Action<Doc> = [
  ...pictured.map(
    ([flag, state]): Step<Doc> => ({
      stop: ({ master }) => isTrue(master[flag]) && `仓库调拨单已${state}不能上传图片！`,
    }),
  ),
  { guard: 1000 },
  {
    right: 'M05I13I02',
    form,
    refused: '没有[仓库调拨单]的权限,请联系管理员',
    lost: '网络异常！ 手机爆炸',
  },
]

const hasCosts = ({ bshowCostUp }: TransferLine) => isTrue(bshowCostUp)
export const finds = ({ ffgcode, fClrName, ffgName }: TransferLine, text: string) =>
  [ffgcode, fClrName, ffgName].some((value) => textOf(value).includes(text))

export default documentDetail<Transfer, TransferReply>({
  title: '仓库调拨单详情',
  number: 'strStkMoveNo',
  load: (strStkMoveNo) => ({ path: '/StoMove/GetStoMoveItemByStkNo', method: 'GET', fields: { strStkMoveNo } }),
  titleButtons: [{ text: '修改', does: modify }],
  lead: field('调拨单号', 'stkMoveNo'),
  sums: [
    field('调拨总数', 'fsendqtyAll', { look: 'red' }),
    field('调拨总成本', 'fCostAmountAll', { when: ({ bshowCostUp }) => !isOff(bshowCostUp) }),
  ],
  fields: [
    field('出库仓库', 'storeName'),
    field('入库仓库', 'storeName2'),
    field('经手人', 'createUser'),
    field('建立日期', 'CreateDate', { date: true }),
    field('品牌区域', 'ComName'),
    field('出库日期', 'stime', { date: true }),
    field('手工单号', 'SCSendNo'),
    field('发票单号', 'InvoiceNo'),
    field('安装师傅', 'finstalljobName'),
    field('打印次数', 'PCount', { look: 'red' }),
    field('调拨类型', 'MoveType'),
    field('出库电话', 'storeoutTel'),
    field('入库电话', 'storeInTel'),
    field('调出仓库地址', 'storeOutAddress', { wide: true }),
    field('调入仓库地址', 'storeInAddress', { wide: true }),
    field('备注', 'remark', { wide: true }),
  ],
  pictures: {
    caption: '相关图片',
    number: ({ master }) => master.stkMoveNo,
    subject: '仓库调拨',
    slots: [
      {
        shows: ({ master }) => master.fpic,
        fill: {
          slot: 0,
          route: { record: '/StoMove/fStoMoveUpLoadImage', number: 'strStkMoveNo' },
          allowed: mayAddPicture,
        },
      },
    ],
  },
  sections: [
    section(
      ({ item }: TransferReply) => item,
      [
        field('', 'ffgName'),
        field('调入仓位', 'SPositionCode2', { filled: true }),
        field('调出仓位', 'SPositionCode', { filled: true }),
        field('批次', 'fBatchNo'),
        field('调拨类型', 'MoveType'),
        field('单据号', 'so'),
        field('成本价', 'fCostUP', { when: hasCosts }),
        field('成本金额', 'fCostAmount', { when: hasCosts }),
        field('定制', 'ffgCust', { wide: true }),
        field('备注', 'fremark', { wide: true }),
        field('产品说明', 'fdescNote', { wide: true, when: ({ bshowdescNote }) => isTrue(bshowdescNote) }),
      ],
      {
        number: 'fid',
        picture: ({ fPic }) => productPicture(textOf(fPic)),
        beside: [
          field('产品代号', 'ffgcode'),
          field('颜色', 'fClrName', { empty: '(无)' }),
          field('品牌', 'fbrandCode'),
          field('规格', 'ffgdesc'),
        ],
        quantities: [field('数量', 'fsendQty'), field('包件数', 'ffgpackpcs')],
        search: { hint: '请输入产品编号/产品名称', finds, scan: scanProduct },
        none: '------没有搜索到产品明细------',
      },
    ),
  ],
  toggles: [
    {
      ...reviewed('fBusApp'),
      does: rightThenQuestion({
        right: 'M05I13I11',
        refused: '没有[调拨单业务审核]权限,请联系管理员',
        title: '业务审核调拨单',
        confirm: '确定业务审核调拨单吗？',
        path: '/StoMove/fBusAppStoMove',
        fields: { fbusAPP: true },
      }),
      undoes: rightThenQuestion({
        right: 'M05I13I11',
        refused: '没有[调拨单业务审核]权限,请联系管理员',
        title: '取消调拨单业务审核',
        confirm: '取消调拨单业务审核吗？',
        path: '/StoMove/fBusAppStoMove',
        fields: { fbusAPP: false },
      }),
    },
    {
      ...locked('ifapprove', '已审核', '未审核'),
      does: rightThenQuestion({
        right: 'M05I13I04',
        refused: '没有[审核仓库调拨单]权限,请联系管理员',
        title: '审核调拨单',
        path: '/StoMove/ApproveLockStoMove',
      }),
      undoes: rightThenQuestion({
        right: 'M05I13I05',
        refused: '没有[取消审核仓库调拨单]权限,请联系管理员',
        title: '取消审核调拨单',
        path: '/StoMove/UnApproveLockStoMove',
      }),
    },
    {
      kind: 'delivery',
      flag: 'fOver',
      on: '已验收',
      off: '未验收',
      does: rightThenQuestion({
        right: 'M05I13I09',
        refused: '没有[调拨单验收]权限,请联系管理员',
        title: '验收调拨单',
        confirm: '确定验收调拨单吗？',
        path: '/StoMove/SendAccStoMove',
        fields: { isacc: false },
      }),
      undoes: rightThenQuestion({
        right: 'M05I13I10',
        title: '取消调拨单验收',
        confirm: '取消调拨单验收吗？',
        path: '/StoMove/UnSendAccStoMove',
      }),
    },
    {
      ...approved('facc', '取消核准', '财务核准'),
      does: rightThenQuestion({
        right: 'M05I13I16',
        refused: '没有[调拨单财务核准]权限,请联系管理员',
        title: '财务核准调拨单',
        confirm: '确定财务核准调拨单吗？',
        path: '/StoMove/faccStoMove',
      }),
      undoes: rightThenQuestion({
        right: 'M05I13I16',
        refused: '没有[调拨单财务核准]权限,请联系管理员',
        title: '取消调拨单财务核准',
        confirm: '取消调拨单财务核准吗？',
        path: '/StoMove/funaccStoMove',
      }),
    },
  ],
})
