import { productPicture } from '@/business/products/picture'
import { type Action, periodIsOpen } from '@/kit/action/action'
import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { type Loaded, type MasterDetail, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { isOff, isTrue, joined } from '@/kit/values'
import Pencil from '~icons/ph/pencil-simple'
import { mayAddPicture } from './mayAddPicture'
import type { CustomerReturn, CustomerReturnLine } from './records'

type Reply = MasterDetail<CustomerReturn, CustomerReturnLine>
type Doc = Loaded<CustomerReturn, Reply>

const form = 'frmCustReturn'
const { rightThenQuestion } = changesOf({ form, number: 'strStkReturnNo' })

const modify: Action<Doc> = [
  { stop: ({ master }) => isTrue(master.facc) && '客户退货单已经财务核准，不能修改' },
  { stop: ({ master }) => isTrue(master.ifapprove) && '客户退货单已经锁定，不能修改' },
  { stop: ({ master }) => isTrue(master.fBusApp) && '客户退货单已经业务审核，不能修改' },
  { guard: 1000 },
  {
    right: 'M04I06I02',
    form,
    refused: '没有[修改客户退货单]权限,请联系管理员',
  },
  periodIsOpen,
  { open: ({ number }) => ['StkCustReturn_Modify', { strStkRetNo: number }] },
]

const allowed: Action<Doc> = [
  { stop: ({ master }) => master.fsuperior === '发起审批' && '客户退货单已发起审批不能上传图片！' },
  ...mayAddPicture({ name: '客户退货单', right: 'M04I06I02', form, settled: ['facc', 'ifapprove', 'fBusApp'] }),
]

export default documentDetail<CustomerReturn, Reply>({
  title: '客户退货单详情',
  number: 'strStkRetNo',
  load: (strStkRetNo) => ({ path: '/StoReturn/GetStoReturnItemByStkRetNo', method: 'GET', fields: { strStkRetNo } }),
  lead: field('退货单号', 'StkRetNo'),
  sums: [
    field('退货总数', 'fsendqtyAll', { look: 'red' }),
    field('退货总成本', 'fCostAmountAll', { when: ({ bshowCostUp }) => !isOff(bshowCostUp) }),
  ],
  fields: [
    field('地址', 'CustSendAddress', { wide: true, look: 'strong' }),
    field('客户', ({ custName, CustMob }) => joined`${custName}（${CustMob}）`, {
      wide: true,
    }),
    field('收货人', 'staffName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('订单单号', 'SO'),
    field('归属分店', 'branchName'),
    field('手工单号', 'SCSo'),
    field('退货仓库', 'storeName'),
    field('退货日期', 'stime', { date: true }),
    field('打印次数', 'PCount', { look: 'red' }),
    field('审批状态', 'fsuperior', { look: 'red' }),
    field('备注', 'remark', { wide: true }),
  ],
  pictures: {
    caption: '相关图片',
    number: ({ master }) => master.StkRetNo,
    subject: '客户退货',
    slots: [
      {
        shows: ({ master }) => master.fpic,
        fill: {
          slot: 0,
          route: { record: '/StoReturn/fStoReturnUpLoadImage', number: 'strStkReturnNo' },
          allowed,
        },
      },
    ],
  },
  sections: [
    section(
      ({ item }: Reply) => item,
      [
        field('', 'ffgName'),
        field('送货单号', ({ StkOutNo, fid }) => joined`${StkOutNo || '(无)'}（${fid}）`, { wide: true }),
        field('仓库', 'storeName'),
        field('包件数', 'ffgpackpcs'),
        field('仓位', 'SPositionCode'),
        field('批次', 'fBatchNo'),
        field('套餐单号', 'fPackageBillno'),
        field('成本价', 'fCostUP', { when: ({ bshowCostUp }) => isTrue(bshowCostUp) }),
        field('成本金额', 'fCostAmount', { when: ({ bshowCostUp }) => isTrue(bshowCostUp) }),
        field('定制', 'ffgCust', { wide: true }),
        field('备注', 'fRemark', { wide: true }),
        field('产品说明', 'fdescNote', { wide: true, when: ({ bshowdescNote }) => !isOff(bshowdescNote) }),
      ],
      {
        picture: ({ fPic }) => productPicture(fPic),
        beside: [
          field('产品编号', 'ffgcode'),
          field('颜色', 'fClrName', { empty: '(无)' }),
          field('规格', 'ffgdesc'),
          field('品牌', 'fbrandCode'),
        ],
        quantities: [field('订单数量', 'fQty'), field('退货数', 'fsendQty')],
      },
    ),
  ],
  toggles: [
    {
      ...reviewed('fBusApp'),
      does: rightThenQuestion({
        right: 'M04I06I12',
        title: '业务审核退货单',
        path: '/StoReturn/fBussAppCustReturn',
      }),
      undoes: rightThenQuestion({
        right: 'M04I06I12',
        refused: '没有[业务审核退货单]权限,请联系管理员',
        title: '取消业务审核退货单',
        path: '/StoReturn/fBussunAppCustReturn',
      }),
    },
    {
      ...locked('ifapprove'),
      does: rightThenQuestion({
        right: 'M04I06I04',
        title: '锁定退货单',
        path: '/StoReturn/ApproveLockStoReturn',
      }),
      undoes: rightThenQuestion({
        right: 'M04I06I05',
        title: '解锁退货单',
        path: '/StoReturn/UnApproveLockStoReturn',
      }),
    },
    {
      ...approved('facc', '财务已核', '财务核准'),
      does: rightThenQuestion({
        right: 'M04I06I07',
        title: '财务核准',
        confirm: '确定财务核准吗？',
        path: '/StoReturn/fAccLockStoReturn',
      }),
      undoes: rightThenQuestion({
        right: 'M04I06I07',
        refused: '没有[财务核准]权限,请联系管理员',
        title: '取消财务核准',
        confirm: '取消财务核准吗？',
        path: '/StoReturn/funAccLockStoReturn',
      }),
    },
  ],
  main: { text: '修改', icon: Pencil, does: modify },
  approval: { shownBy: 'M04I06I17', form: 'FrmCustReturn', kind: '客户退货单' },
})
