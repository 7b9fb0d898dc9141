import { financeChanges, readFrom } from '@/business/finance/bills'
import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { type Loaded, type MasterDetail, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { isTrue } from '@/kit/values'
import type { Offset, Prepayment } from './records'

type Reply = MasterDetail<Prepayment, Offset>
type Doc = Pick<Loaded<Prepayment>, 'master'>
const { rightThenQuestion } = financeChanges('frmPrePayForPayout')

/** A main picture takes the factory payments' right, the others that of order changes. */
const mayAdd = (right: string, form: string, refused: string, lost?: string): Action<Doc> => [
  { stop: ({ master }) => master.fsuperior === '发起审批' && '财务预付单已发起审批不能上传图片！' },
  { stop: ({ master }) => isTrue(master.ifApprove) && '财务预付单已经锁定不能上传图片！！！' },
  { stop: ({ master }) => isTrue(master.fBusApp) && '财务预付单业务已审不能上传图片！！！' },
  { guard: 1000 },
  { right, form, refused, lost },
]
const mayAddMain = mayAdd('M06I07I02', 'frmPchsPayBill', '没有[上传图片]的权限,请联系管理员')
const mayAddMore = mayAdd('M04I2902', 'frmOrderUpdate', '没有[上传变更图片]的权限,请联系管理员', '网络异常！ 手机爆炸')

export default documentDetail<Prepayment, Reply>({
  title: '财务预付单详情',
  number: 'strBillNo',
  load: readFrom('/AccPrePayForPayout/GetAccPrePayForPayoutItemByBillNo'),
  lead: field('流水单号', 'fpreBillNo'),
  sums: [field('付款金额', 'PayAmount'), field('冲账金额', 'OffsetAmount'), field('未冲账金额', 'UnOffsetAmount')],
  fields: [
    field('付款人', 'StaffName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('单据号', 'SCBillNo', { empty: '(无)' }),
    field('付款日期', 'PTime', { date: true }),
    field('归属品牌', 'ComName'),
    field('分店', 'BranchName'),
    field('付款方式', 'payCode'),
    field('工厂名称', 'DistName'),
    field('支出类别', 'feicode'),
    field('支出类别描述', 'feidesc'),
    field('待审状态', 'fAppstatus'),
    field('待审人', 'WaitAuser'),
    field('手续费', 'fee'),
    field('款项类别', 'PayAttributes'),
    field('账期', 'YM'),
    field('审批状态', 'fsuperior'),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: {
    caption: '预付单相关图片',
    number: ({ master }) => master.BillNo,
    subject: '财务预付',
    slots: [
      { shows: ({ master }) => master.fpic, fill: { route: { folder: 'pchspaybill' }, allowed: mayAddMain } },
      ...(['fImages1', 'fImages2', 'fImages3'] as const).map((name, index) => ({
        shows: ({ master }: Doc) => master[name],
        fill: {
          slot: index + 1,
          route: { record: '/pchsPaybill/fpchspayUpLoadImage', number: 'strBillNo' },
          allowed: mayAddMore,
        },
      })),
    ],
  },
  sections: [
    section(
      ({ item }: Reply) => item,
      [
        field('关联单号', 'billno'),
        field('单据类型', 'billTYpe'),
        field('品牌区域', 'comName'),
        field('支付方式', 'PayCode'),
        field('单据日期', 'ptime', { date: true }),
        field('付款金额', 'PayAmount', { look: 'strong' }),
        field('抵扣金额', 'frelationAmount', { look: 'strong' }),
        field('付款人', 'StaffName'),
        field('门店', 'BranchName'),
        field('建立人', 'createuser'),
        field('建立日期', 'CreateDate', { date: true }),
        field('审核人', 'AUser'),
        field('审核日期', 'ApproveDate'),
        field('备注', 'Remark', { wide: true }),
      ],
    ),
  ],
  toggles: [
    {
      ...locked('ifApprove'),
      does: rightThenQuestion({
        right: 'M06I17I04',
        title: '锁定财务预付单',
        path: '/AccPrePayForPayout/ApproveLockPrePayForPayout',
      }),
      undoes: rightThenQuestion({
        right: 'M06I17I05',
        title: '解锁财务预付单',
        path: '/AccPrePayForPayout/UnApproveLockPrePayForPayout',
      }),
    },
    {
      ...approved('fAcc', '财务已核', '财务未核'),
      does: rightThenQuestion({
        right: 'M06I17I07',
        title: '核准财务预付单',
        path: '/AccPrePayForPayout/fAccPrePayForPayout',
      }),
      undoes: rightThenQuestion({
        right: 'M06I17I07',
        refused: '没有[核准财务预付单]权限,请联系管理员',
        title: '取消核准财务预付',
        confirm: '确定取消核准财务预付单？',
        path: '/AccPrePayForPayout/UnfAccPrePayForPayout',
      }),
    },
  ],
  approval: { shownBy: 'M06I17I08', form: 'frmPrePayForPayout', kind: '财务预付款' },
})
