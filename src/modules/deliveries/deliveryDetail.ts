import { dialCustomer } from '@/business/contact'
import { productPicture } from '@/business/products/picture'
import { showSignOffCode } from '@/business/signOff/signOff'
import type { Action } from '@/kit/action/action'
import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { type Loaded, type MasterDetail, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { isOff, isTrue, joined } from '@/kit/values'
import Phone from '~icons/ph/phone'
import Code from '~icons/ph/qr-code'
import Scan from '~icons/ph/scan'
import type { DeliveryLine, DeliveryNote } from './records'

interface Reply extends MasterDetail<DeliveryNote, DeliveryLine> {
  /** What the customer has signed for. */
  item2: object[] | null
}
type Doc = Loaded<DeliveryNote, Reply>

const form = 'frmSendOut'
const timeout = 15_000
const { rightThenQuestion } = changesOf({ form, number: 'strStkOutNo', timeout })
const { rightThenQuestion: rightThenReview } = changesOf({ form, number: 'strStoOutNo', timeout })

const openReceipt: Action<Doc> = [
  { guard: 1000 },
  {
    open: ({ reply, master }) => [
      'DeliveryReceiptApproval',
      { datacodeA: reply, strStkOutNo: master.stkOutNo, hqj_li: reply.item2?.length ? 1 : 0 },
    ],
  },
]

export default documentDetail<DeliveryNote, Reply>({
  title: '客户送货单详情',
  number: 'strStkOutNo',
  load: (strStkOutNo) => ({
    path: '/StoOut/GetStoOutItemByStkNo',
    method: 'GET',
    fields: { strStkOutNo },
    timeout,
  }),
  titleButtons: [
    { text: '回执', does: openReceipt },
    {
      text: '签收二维码',
      icon: Code,
      does: [{ does: ({ master }, here) => showSignOffCode(here, 'STKOUT', master.stkOutNo) }],
    },
  ],
  lead: field('送货单', 'stkOutNo'),
  sums: [
    field('送货总数', 'fsendqtyAll'),
    field('送货金额', 'fsendAmount', { when: ({ bshowStdup }) => !isOff(bshowStdup) }),
    field('送货总成本', 'fCostAmountAll', { when: ({ bshowCostUp }) => !isOff(bshowCostUp) }),
  ],
  fields: [
    field('地址', 'CustSendAddress', { wide: true, look: 'strong' }),
    field('客户', ({ custName, CustMob }) => joined`${custName}（${CustMob}）`, {
      wide: true,
      icon: Phone,
      does: dialCustomer(({ custName, CustMob }) => ({ name: custName, mobile: CustMob })),
    }),
    field('建单', 'CreateDate', { date: true }),
    field('导购员', 'SOStaffName'),
    field('出库仓', 'storeName'),
    field('流水单号', 'SO'),
    field('分店', 'branchName'),
    field('手工单号', 'SCSo'),
    field('单据日期', 'stime', { date: true }),
    field('约定送货', 'TSTime', { date: true }),
    field('安装师傅', 'staffName'),
    field('送货司机', 'SJName'),
    field('回访次数', 'fRevisit'),
    field('', 'relatedorder', { wide: true, look: 'red' }),
    field('备注', 'remark', { wide: true }),
  ],
  sections: [
    section(
      ({ item }: Reply) => item,
      [
        field('', 'ffgName'),
        field('订单号', ({ SO, fid }) => joined`${SO || '(无)'}（${fid}）`, { wide: true }),
        field('仓库', 'storeName', { filled: true }),
        field('仓位', 'SPositionCode'),
        field('批次', 'fBatchNo'),
        field('总包数', 'ffgpackpcs'),
        field('已扫数', 'fScanQty'),
        field('成本价', 'fCostUP', { when: ({ bshowCostUp }) => isTrue(bshowCostUp) }),
        field('成本金额', 'fCostAmount', { when: ({ bshowCostUp }) => isTrue(bshowCostUp) }),
        field('定制', 'ffgCust', { wide: true }),
        field('备注', 'fremark', { wide: true }),
        field('产品说明', 'fdescNote', { wide: true, when: ({ bshowdescNote }) => !isOff(bshowdescNote) }),
      ],
      {
        picture: ({ fPic }) => productPicture(fPic),
        beside: [
          field('产品编号', 'ffgcode'),
          field('品牌', 'fbrandCode'),
          field('颜色', 'fClrName', { empty: '(无)' }),
          field('规格', 'ffgdesc'),
        ],
        quantities: [
          field('送货数', 'fsendQty', { look: 'red' }),
          field('已送货', 'fSendedQty', { look: 'red' }),
          field('订单数', 'fQty'),
          field('误差数', 'fErrQty'),
        ],
      },
    ),
  ],
  toggles: [
    {
      ...reviewed('fBusApp', '业务已核', '业务未核'),
      does: rightThenReview({
        right: 'M04I05I22',
        title: '业务核准客户送货单',
        path: '/StoOut/fBusAccStoReturn',
      }),
      undoes: rightThenReview({
        right: 'M04I05I22',
        title: '取消业务核准客户送货单',
        path: '/StoOut/fUnBusAccStoReturn',
      }),
    },
    {
      ...locked('ifapprove', '已锁定', '锁定'),
      does: rightThenQuestion({
        right: 'M04I05I04',
        title: '锁定客户送货单',
        path: '/StoOut/ApproveLockStoOut',
      }),
      undoes: rightThenQuestion({
        right: 'M04I05I05',
        title: '解锁客户送货单',
        path: '/StoOut/UnApproveLockStoOut',
      }),
    },
    {
      ...approved('facc', '已核准', '核准'),
      does: rightThenQuestion({
        right: 'M04I05I15',
        title: '财务核准',
        confirm: '确定财务核准吗？',
        path: '/StoOut/fAccLockStoOut',
        fields: { BfAcc: false },
      }),
      undoes: rightThenQuestion({
        right: 'M04I05I15',
        refused: '没有[财务核准]权限,请联系管理员',
        title: '取消财务核准',
        confirm: '取消财务核准吗？',
        path: '/StoOut/funAccLockStoOut',
        fields: { BfAcc: true },
      }),
    },
  ],
  main: {
    text: '扫码检货',
    icon: Scan,
    does: [{ guard: 1000 }, { open: ({ reply }) => ['DeliveryConfirmation', { strOutNo: reply }] }],
  },
})
