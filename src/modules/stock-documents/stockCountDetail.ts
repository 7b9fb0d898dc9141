/*
 * Shows one stock count sheet, in one of two forms: `regular` for ordinary goods and `madeToOrder`
 * for goods made for customers. Both are built once by `sheet`, which holds the request, lock and
 * buttons they share, while each brings its own fields and lines. The window's `hqj_instore` picks
 * the form at the end and is also sent to the server as the type. `strShowdiff` in the extras
 * decides whether only differences are asked for, and changing it means a reload.
 */
import { h } from 'vue'
import { productPicture } from '@/business/products/picture'
import { useWindow } from '@/host/windows'
import type { Action } from '@/kit/action/action'
import { type Field, field } from '@/kit/card/field'
import { locked } from '@/kit/card/marks'
import { type LineSection, type Loaded, type MasterDetail, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { textOf } from '@/kit/values'
import ListIcon from '~icons/ph/list-checks'
import type { CountedLine, CountSheet, MadeToOrderLine, RegularLine } from './records'

type Reply<L> = MasterDetail<CountSheet, L>
type Doc = Loaded<CountSheet>

/**
 * Used for locking and for its undoing. The undoing sends nothing: after the right is checked it
 * stops with a message, so a locked sheet stays locked on this page.
 */
const lockRight = {
  right: 'M05I14I06',
  form: 'FrmCheckStore',
  refused: '没有[锁定盘点单]权限,请联系管理员',
  lost: '网络异常',
}
/**
 * The right and the question come before the sending, so a refusal or a "no" leaves the sheet as
 * it was. The reload also empties `strShowdiff`, so a sheet that showed only differences shows all
 * its lines once locked.
 */
const lock: Action<Doc> = [
  { guard: 'untilReply' },
  lockRight,
  { title: '锁定盘点单', confirm: '确定锁定盘点单吗？' },
  { send: ({ number }) => ({ path: '/StoCheck/ApproveLockStoCheck', fields: { strfsso: number } }) },
  { reload: { strShowdiff: '' } },
]

/**
 * `as const` keeps these as exact keys of `CountedLine`; as plain strings they could not index a
 * line.
 */
const searched = ['ffgcode', 'fClrName', 'ffgName'] as const
/**
 * What both forms' line sections have in common; each spreads it and adds its own `beside` and
 * `quantities`.
 */
const ofLines = {
  number: 'fid' as const,
  picture: ({ fPic }: CountedLine) => productPicture(fPic),
  none: '没有找到产品',
  search: {
    hint: '请输入产品名称或代号查询',
    // One matching field is enough. The match is on any part and minds upper and lower case, and
    // an empty text finds every line. `fClrName` may be null, hence `textOf` before `includes`.
    finds: (line: CountedLine, text: string) => searched.some((name) => textOf(line[name]).includes(text)),
  },
}

/**
 * `L` is the form's own kind of line. `sums` may be left out, as `madeToOrder` does, and the given
 * `fields` follow the two that both forms show.
 */
const sheet = <L extends CountedLine>(
  { sums, fields }: { sums?: Field<CountSheet>[]; fields: Field<CountSheet>[] },
  lines: LineSection<unknown, Reply<L>>,
) =>
  documentDetail<CountSheet, Reply<L>>({
    title: '仓库盘点表明细',
    number: 'strStkMoveInNo',
    // The extras are renamed for the server: `hqj_instore` goes as `strType`. `strShowdiff` is
    // missing when the list opens the page, so it starts as '' and all lines come.
    load: (strfsso, { hqj_instore: strType, strShowdiff = '' }) => ({
      path: '/StoCheck/GetStoCheckItemByFsso',
      method: 'GET',
      fields: { strfsso, strType, strShowdiff },
    }),
    lead: field('盘点单号', 'fsso'),
    sums,
    fields: [field('经手人', 'fCheckUser'), field('建立日期', 'fCheckDate', { date: true }), ...fields],
    sections: [lines],
    toggles: [
      {
        ...locked('ifApprove', '已锁定', '锁定'),
        does: lock,
        undoes: [{ guard: 'untilReply' }, lockRight, { stop: () => '当前盘点单已锁定', frees: true }],
      },
    ],
    buttons: [
      {
        text: '显示差异',
        // This button and the next take turns: '' or nothing shows this one, 'fShowdiff' shows the
        // other.
        when: ({ extras }) => !extras.strShowdiff,
        does: [{ reload: { strShowdiff: 'fShowdiff' } }],
      },
      { text: '显示全部', when: ({ extras }) => !!extras.strShowdiff, does: [{ reload: { strShowdiff: '' } }] },
      {
        text: '盘点记录',
        icon: ListIcon,
        does: [
          { guard: 1000 },
          { open: ({ number, extras }) => ['CodeScanning', { AllProducts: number, formy: extras.hqj_instore }] },
        ],
      },
    ],
    // The list behind this page offers `hqj_pulldownRefresh`, so it can fetch again after a sheet
    // was locked here. Without an opener nothing is called.
    leaving: (here) => here.opener?.call('hqj_pulldownRefresh'),
  })

/**
 * Serves when `hqj_instore` is '' or '0'.
 */
const regular = sheet<RegularLine>(
  {
    sums: [
      field('账面数', 'fqtyall', { look: 'red' }),
      field('实盘数', 'fCheckQtyall', { look: 'red' }),
      field('盘盈数', 'fPYQtyall', { look: 'red' }),
      field('盘亏数', 'fPKQtyall', { look: 'red' }),
    ],
    fields: [
      field('仓库', 'fstoreName'),
      field('状态', 'ifScan'),
      field('账期', 'YM'),
      field('已扫数量', 'fscanQtyall', { look: 'red' }),
    ],
  },
  section(
    ({ item }: Reply<RegularLine>) => item,
    [
      field('', 'ffgName'),
      field('材质', 'fRmTypeName'),
      field('包件数', 'ffgpackpcs'),
      field('已扫数', 'fScanQty'),
      field('仓位', 'SPositionName', { empty: '(无)' }),
      field('批次', 'fBatchNo', { empty: '(无)' }),
      field('定制数', 'fCustqty'),
      field('速记码', 'fStyleCode'),
      field('备注', 'fremark', { wide: true }),
    ],
    {
      ...ofLines,
      beside: [
        field('产品代号', 'ffgcode'),
        field('颜色', 'fClrName', { empty: '(无)' }),
        field('品牌', 'fBrandName'),
        field('规格', 'ffgdesc'),
      ],
      quantities: [
        field('账面数', 'fQty'),
        field('实盘良品', 'fcheckQty'),
        field('实盘不良', 'fcheckNgQty'),
        field('盘盈', 'fpyqty', { look: 'red' }),
        field('盘亏', 'fpkqty', { look: 'red' }),
      ],
    },
  ),
)

/**
 * Serves for every other `hqj_instore`, such as the '1' that the list passes for a sheet of type
 * 1.
 */
const madeToOrder = sheet<MadeToOrderLine>(
  { fields: [field('仓库', 'fstoreName')] },
  section(
    ({ item }: Reply<MadeToOrderLine>) => item,
    [
      field('', 'ffgName'),
      field('订单号', 'SO'),
      field('客户名称', 'CustName'),
      field('包件数', 'ffgpackpcs'),
      field('已扫数', 'fScanQty'),
      field('定制不良', 'fCustNgQty'),
      field('盘盈不良', 'fPYNgQty'),
      field('盘亏不良', 'fPKNgQty'),
      field('品牌', 'fBrandName'),
      field('材质', 'fRmTypeName'),
      field('速记码', 'fStyleCode', { filled: true }),
      field('定制要求', 'ffgCust', { wide: true }),
      field('备注', 'fremark', { wide: true }),
    ],
    {
      ...ofLines,
      beside: [field('产品代号', 'ffgcode'), field('颜色', 'fClrName', { empty: '(无)' }), field('规格', 'ffgdesc')],
      quantities: [
        field('账面数', 'fQty'),
        field('实盘定制数', 'fcheckCustqty'),
        field('实盘不良', 'fcheckCustNgQty'),
        field('盘盈', 'fpyqty', { look: 'red' }),
        field('盘亏', 'fpkqty', { look: 'red' }),
      ],
    },
  ),
)

/** Goods that were made for customers are counted by their orders. */
export default () => h(/^0?$/.test(useWindow<'Warehouse_detail'>().extras.hqj_instore) ? regular : madeToOrder)
