import { type BillPictures, billPicture, financeChanges, readFrom } from '@/business/finance/bills'
import { alreadyDone } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import type { MasterDetail } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { isTrue } from '@/kit/values'
import Pencil from '~icons/ph/pencil-simple'
import { writtenOff } from './otherReceivableList'
import type { OtherReceivable } from './records'

const form = 'frmOtherPayBill'
const { questionThenRight, questionAlone } = financeChanges(form)

export default documentDetail<OtherReceivable, MasterDetail<OtherReceivable> & BillPictures>({
  title: '客户其他应收单据详情',
  number: 'strBillNo',
  load: readFrom('/AccOtherPayBill/GetAccOtherPayBillItemByBillNo'),
  lead: field('其他应收', 'BillNo'),
  sums: [
    field('本应收金额', 'PayAmount', { look: 'red' }),
    field('已收金额', 'PayedAmount', { look: 'red' }),
    field('尾款', 'UnPayedAmount', { look: 'red' }),
  ],
  fields: [
    field('建立人', 'CreateUser'),
    field('建立日期', 'CreateDate', { date: true }),
    field('发票号', 'SCBillNo', { empty: '(无)' }),
    field('销售员', 'StaffName'),
    field('收款日期', 'PTime', { date: true }),
    field('客户', 'CustName'),
    field('收款方式', 'payCode'),
    field('归属品牌', 'ComName'),
    field('售后单', 'fsso'),
    field('分店', 'BranchName'),
    field('账期', 'YM'),
    field('收入类别描述', 'feidesc'),
    field('收入类别代号', 'feicode'),
    field('审批状态', 'fsuperior', { look: 'red' }),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: { caption: '相关图片', slots: [billPicture] },
  toggles: [
    {
      ...locked('ifApprove'),
      does: questionThenRight({
        title: '锁定客户其他应收单',
        right: 'M04I04I04',
        refused: '没有[核准客户其他应收单]权限,请联系管理员',
        path: '/AccOtherPayBill/ApproveLockAccOtherPayBill',
      }),
      undoes: alreadyDone('客户其他应收单据已锁定', true),
    },
    {
      ...approved('fAcc', '财务已核', '财务核准'),
      does: questionThenRight({
        title: '核准客户其他应收单',
        right: 'M04I04I07',
        path: '/AccOtherPayBill/fAccAccOtherPayBill',
      }),
      undoes: alreadyDone('客户其他应收单已核准', true),
    },
    {
      ...writtenOff,
      does: questionAlone({
        title: '核销客户其他应收单',
        path: '/AccOtherPayBill/fGovPayed',
      }),
      undoes: questionAlone({
        title: '取消核销客户其他应收单',
        path: '/AccOtherPayBill/fUnGovPayed',
      }),
    },
  ],
  main: {
    text: '修改',
    icon: Pencil,
    does: [
      { stop: ({ master }) => isTrue(master.fAcc) && '客户其他应收单已财务核准，不能修改！' },
      { stop: ({ master }) => isTrue(master.ifApprove) && '客户其他应收单已锁定，不能修改！' },
      { guard: 1000 },
      { right: 'M04I04I01', form, refused: '没有[修改客户其他应收单据]权限,请联系管理员' },
      { edit: ({ master }) => ['CustomerPayable_add', { datacodeA: master, hqj_li: false }] },
    ],
  },
  approval: { shownBy: 'M04I04I08', form, kind: '客户其他应收单' },
})
