import { billPlaces } from '@/business/payment/pictures'
import type { Action } from '@/kit/action/action'
import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import type { Loaded, MasterDetail } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { isTrue } from '@/kit/values'
import Undo from '~icons/ph/arrow-u-up-left'
import Subsidy from '~icons/ph/hand-coins'
import Pencil from '~icons/ph/pencil-simple'
import Delete from '~icons/ph/trash'
import { mayAddPicture } from './pictureRight'
import type { Receipt } from './records'

type Reply = MasterDetail<Receipt> & { billnopic?: { PicName: string }[] | null }
type Doc = Loaded<Receipt, Reply>

const rights = { form: 'frmPaybill', method: 'POST', lost: '网络异常' } as const
const { rightThenQuestion } = changesOf({ ...rights, number: 'strBillNo' })
const undoApproval = changesOf({ ...rights, number: 'strbillNo' }).rightThenQuestion

const isSubsidy = ({ master }: Doc) => master.PAType === '国补'

const edit: Action<Doc> = [
  { stop: ({ master }) => isTrue(master.ifApprove) && '收款单单已经锁定不能修改！' },
  { guard: 1000 },
  {
    edit: ({ master, reply }) => [
      'receipt_add',
      {
        productInfo: master,
        strComCode: master.ComCode,
        hqj_fromTo: true,
        fpic: reply.billnopic?.[0]?.PicName,
      },
    ],
  },
]

const remove: Action<Doc> = [
  { guard: 'untilReply' },
  { ...rights, right: 'M06I06I03', refused: '没有[删除收款单]权限,请联系管理员' },
  { title: '确认删除此收款单吗？', confirm: '是否删除收款单', no: '否', yes: '是' },
  {
    send: ({ master }) => ({ path: '/Paybill/SQLDelPaybill', fields: { strPaybill: master.BillNo } }),
    lost: '网络异常 异常代码 Paybill',
  },
  { leave: true },
]

export default documentDetail<Receipt, Reply>({
  title: '客户收款单详情',
  number: 'strStkMoveInNo',
  load: (strBillNo) => ({ path: '/Paybill/GetpayBillByBillNo', fields: { strBillNo } }),
  lead: field('收款单号', 'BillNo'),
  sums: [
    field('金额', 'PayAmount'),
    field('本次实收', ({ PType, ActualAmount }) => (PType === '退款' ? undefined : ActualAmount)),
    field('本次退款', ({ PType, ActualAmount }) => (PType === '退款' ? ActualAmount : undefined), { look: 'red' }),
  ],
  fields: [
    field('客户', 'CustName'),
    field('类型', ({ PType, PAType }) => [PType, PAType].filter(Boolean).join(' ')),
    field('收款日期', 'PTime', { date: true }),
    field('收款方式', 'PayCode'),
    field('订单号', ({ SO }) => SO || undefined),
    field('手工收款单', 'SCBillNo', { empty: '(无)' }),
    field('(含)商场返现', 'ReplyAmount'),
    field('(含)其它费用', 'CommissionFee'),
    field('手续费', 'fee'),
    field('分店', 'ComName'),
    field('经手人', 'StaffName'),
    field('建立人', 'CreateUser'),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: {
    caption: '收款单相关图片',
    number: ({ master }) => master.BillNo,
    subject: '收款单',
    slots: billPlaces.map((place, index) => ({
      shows: ({ master, reply }) =>
        [reply.billnopic?.[0]?.PicName, master.fImages1, master.fImages2, master.fImages3][index],
      fill: { ...place, allowed: mayAddPicture },
    })),
  },
  toggles: [
    {
      ...locked('ifApprove'),
      does: rightThenQuestion({
        right: 'M06I06I04',
        title: '锁定收款单',
        confirm: '确定锁定收款单吗？',
        path: '/Paybill/ApproveLockPayBill',
      }),
      undoes: rightThenQuestion({
        right: 'M06I06I05',
        title: '解锁收款单',
        confirm: '确定解锁收款单吗？',
        path: '/Paybill/fUnApproveLockPayBill',
      }),
    },
    {
      ...approved('facc'),
      does: rightThenQuestion({
        right: 'M06I06I11',
        refused: '没有[财务核准收款单]权限,请联系管理员',
        title: '财务核准',
        confirm: '确定财务核准吗？',
        path: '/Paybill/fAccPayBill',
      }),
      undoes: undoApproval({
        right: 'M06I06I11',
        refused: '没有[财务核准收款单]权限,请联系管理员',
        title: '取消财务核准',
        confirm: '取消财务核准吗？',
        path: '/Paybill/fUnAccPayBill',
      }),
    },
  ],
  buttons: [
    { text: '删除', icon: Delete, does: remove },
    {
      text: '核销国补',
      icon: Subsidy,
      when: (doc) => isSubsidy(doc) && !isTrue(doc.master.GovPayed),
      does: rightThenQuestion({
        right: 'M06I06I05',
        title: '核销国补收款单',
        confirm: '确定核销国补收款单吗？',
        path: '/Paybill/GovPayedBill',
      }),
    },
    {
      text: '取消国补',
      icon: Undo,
      when: (doc) => isSubsidy(doc) && isTrue(doc.master.GovPayed),
      does: rightThenQuestion({
        right: 'M06I06I04',
        title: '取消核销国补收款单',
        confirm: '确定取消核销国补收款单吗？',
        path: '/Paybill/unGovPayedBill',
      }),
    },
  ],
  main: { text: '修改', icon: Pencil, does: edit },
})
