import type { Action } from '@/kit/action/action'
import { alreadyDone, changesOf } from '@/kit/action/changes'
import { type Field, field, type Value } from '@/kit/card/field'
import { locked, reviewed } from '@/kit/card/marks'
import { namedFields, ownFields } from '@/kit/card/namedFields'
import { type Loaded, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { roundDouble, toFiexds } from '@/kit/money'
import { pictureNamed, type Slot } from '@/kit/pictures/slots'
import { isOff, isTrue, joined, textOf } from '@/kit/values'
import type { Change, ChangeReply, StoredLine } from './records'

type Doc = Loaded<Change, ChangeReply>

const form = 'frmOrderUpdate'
const { questionAlone, rightThenQuestion } = changesOf({ form, number: 'strfsno', timeout: 15_000 })

/** What it was, and what it becomes. */
const pair = (
  [old, before]: [string, Value<Change>],
  [label, after]: [string, Value<Change>],
  how: Partial<Field<Change>> = {},
) => [field(old, before, { begins: true, ...how }), field(label, after, { look: 'red', ...how })]

const modify: Action<Doc> = [
  { stop: ({ master }) => isTrue(master.IfApprove) && '变更单已执行不能修改！' },
  { stop: ({ master }) => isTrue(master.fBusApp) && '变更单已业务审核不能修改！' },
  { guard: 1000 },
  { right: 'M04I2902', form, refused: '没有[修改变更单]权限,请联系管理员' },
  { edit: ({ reply }) => ['OrderChange_Add', { datacodeA: reply, hqj_li: false }] },
]

const refusedPicture = '没有[上传变更图片]的权限,请联系管理员'
const mayAddPicture: Action<Doc> = [
  { stop: ({ master }) => isTrue(master.fBusApp) && '客户订单变更已经审核不能上传图片！' },
  { stop: ({ master }) => isTrue(master.IfApprove) && '客户订单变更已经执行不能上传图片！！！！' },
  { guard: 1000 },
  { right: 'M04I2902', form, refused: refusedPicture, lost: '网络异常！ 手机爆炸' },
]
const slots: Slot<Doc>[] = [
  {
    shows: ({ master }) => master.PicName,
    fill: { route: { folder: 'ordergd' }, allowed: mayAddPicture },
  },
  ...(['fImages1', 'fImages2', 'fImages3'] as const).map(
    (name, index): Slot<Doc> => ({
      shows: ({ master }) => master[name],
      fill: {
        slot: index + 1,
        route: { record: '/OrderGD/fOrderGDUpLoadImage', number: 'strfsNo' },
        allowed: mayAddPicture,
      },
    }),
  ),
]

const hasListPrices = ({ bshowStdUp }: Change) => !isOff(bshowStdUp)
const hasDiscounts = ({ bshowdiscount }: Change) => !isOff(bshowdiscount)

/** What becomes of a line, and what is special about its price. */
const stateOf = ({ fType, FZP, FTJ }: StoredLine) =>
  [fType, isTrue(FZP) && '赠品', isTrue(FTJ) && '特价'].filter(Boolean).join(' · ')

export default documentDetail<Change, ChangeReply>({
  title: '客户订单变更详情',
  number: 'strSo',
  load: (strfsnO) => ({ path: '/OrderGD/GetDetail', method: 'GET', fields: { strfsnO } }),
  titleButtons: [{ text: '修改订单', does: modify }],
  lead: field('记录号', 'fsNo'),
  sums: [
    field('订单 差额', 'RealAmountDiff', { look: 'red' }),
    field('订单总金额', 'TotalAmountNew'),
    field('整单差额', 'TotalAmountDiff'),
  ],
  fields: [
    field('客户', ({ CustName, CustMob }) => joined`${CustName}（${CustMob}）`),
    field('流水号', 'SO', { empty: '(无)' }),
    field('销售员', 'StaffName'),
    field('分店', 'ComName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('开单日期', 'CTime', { date: true }),
    ...pair(['手工单号', 'SCSo'], ['改手工号', 'scsonew'], { empty: '(无)' }),
    ...pair(['原单交期', 'STime'], ['改后交期', 'StimeNew'], { date: true }),
    ...pair(['原运费', 'YunFei'], ['改运费', 'YunFeinew']),
    ...pair(['原定制', 'OtherFei'], ['改定制', 'OtherFeinew']),
    ...pair(['原税费', 'fTaxation'], ['改税费', 'fTaxationnew']),
    ...pair(['原佣金', 'fCommission'], ['改佣金', 'fCommissionnew']),
    ...pair(['设计费', 'SJSfee'], ['改设计费', 'SJSfeeNew']),
    ...pair(
      ['原单 折扣', ({ Discount }) => joined`${Discount}%`],
      ['改后 折扣', ({ DiscountNew }) => joined`${DiscountNew}%`],
      {
        when: hasDiscounts,
      },
    ),
    ...pair(['旧原价金额', 'OrderAmount'], ['改原价金额', 'OrderAmountNew'], { when: hasListPrices }),
    ...pair(['原折后金额', 'DisAmount'], ['改折后金额', 'DisAmountNew']),
    ...pair(['原实收金额', 'RealAmount'], ['改实收金额', 'RealAmountNew']),
    field('原价 差额', ({ OrderAmountNew, OrderAmount }) => difference(OrderAmountNew, OrderAmount), { begins: true }),
    field('折后 差额', 'DisAmountDiff'),
    field('抹零', ({ DisAmountNew, RealAmountNew }) => difference(DisAmountNew, RealAmountNew)),
    field('打印次数', 'PCount', { look: 'red' }),
    field('审批状态', 'fsuperior', { look: 'red' }),
    field('变更内容说明', 'fChangeReason', { wide: true }),
    field('改单原因', 'GDReason', { wide: true }),
    field('原地址', 'CustSendAddressold', { wide: true }),
    field('改地址', 'CustSendAddress', { wide: true }),
    field('原备注', 'Remarkold', { wide: true }),
    field('改备注', 'Remark', { wide: true }),
  ],
  pictures: { caption: '变更单图片', number: ({ master }) => master.fsNo, subject: '订单变更', slots },
  sections: [
    section(
      ({ item }: ChangeReply) => item,
      (line: StoredLine) => [
        field('', 'FfgName'),
        field('仓库', 'storeName', { filled: true }),
        field('标价', ({ FStdUp }) => `${toFiexds(FStdUp, 2)}元`),
        field('折价', ({ FOrderUp }) => joined`${FOrderUp}元`),
        field('折率', ({ FgDiscount }) => joined`${FgDiscount}%`),
        ...namedFields(line, ownFields),
        field('定制', 'FfgCust', { wide: true }),
        field('备注', 'FRemark', { wide: true }),
        field('产品说明', 'fdescNote', { wide: true, when: ({ bshowdescNote }) => !isOff(bshowdescNote) }),
      ],
      {
        number: 'fID',
        made: ({ FDZ }) => isTrue(FDZ),
        picture: ({ fpic }) => pictureNamed(textOf(fpic)),
        beside: [
          field('产品编号', 'Ffgcode'),
          field('品牌', 'fbrandCode'),
          field('颜色', 'FClrName', { empty: '(无)' }),
          field('尺寸', 'FfgDesc'),
          field('状态', stateOf, { look: 'red' }),
        ],
        quantities: [field('数量', 'FQty'), field('金额', 'famount', { look: 'red' })],
      },
    ),
  ],
  toggles: [
    {
      ...reviewed('fBusApp'),
      does: rightThenQuestion({
        right: 'M04I2908',
        refused: '没有[审核变更单]权限,请联系管理员',
        title: '业务审核客户变更单',
        path: '/OrderGD/fBussAppSOGD',
      }),
      undoes: rightThenQuestion({
        right: 'M04I2908',
        refused: '没有[审核变更单]权限,请联系管理员',
        title: '取消业务审核客户变更单',
        path: '/OrderGD/fBussUnAppSOGD',
      }),
    },
    {
      ...locked('IfApprove', '已执行', '执行'),
      does: rightThenQuestion({
        right: 'M04I2904',
        refused: '没有[执行客户订单]权限,请联系管理员',
        title: '执行客户变更单',
        confirm: '确定执行客户订单的变更内容？',
        path: '/OrderGD/ApproveLockSOGD',
      }),
      undoes: alreadyDone('客户变更单已执行', true),
    },
    {
      kind: 'finished',
      flag: 'fForceApp',
      on: '已强制执行',
      off: '强制执行',
      does: rightThenQuestion({
        right: 'M04I2907',
        refused: '没有[强制执行客户订单]权限,请联系管理员',
        title: '强制执行客户变更单',
        confirm: '确定强制执行客户订单的变更内容？',
        path: '/OrderGD/ForceAppSOGD',
      }),
      undoes: alreadyDone('客户变更单已强制执行', true),
    },
  ],
  more: [
    {
      text: '撤销打印',
      does: questionAlone({
        title: '撤销客户变更单打印限制',
        confirm: '确定撤销打印限制？',
        path: '/OrderGD/fCancelPrintLimitGD',
      }),
    },
  ],
  approval: { shownBy: 'M04I2912', form, kind: '订单变更单' },
})

/** Without what binary fractions leave. */
function difference(one: number, other: number) {
  return String(Number(roundDouble(Number(one) - Number(other))))
}
