import { type BillPictures, billPicture, financeChanges, readFrom } from '@/business/finance/bills'
import { alreadyDone } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import type { MasterDetail } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import type { Income } from './records'

const { questionThenRight } = financeChanges('frmInPayBill')

export default documentDetail<Income, MasterDetail<Income> & BillPictures>({
  title: '财务收入单详情',
  number: 'strBillNo',
  load: readFrom('/AccInPayBill/GetAccInPayBillItemByBillNo'),
  lead: field('收入单号', 'BillNo'),
  sums: [field('本次收入金额', 'PayAmount'), field('手续费', 'fee')],
  fields: [
    field('建立人', 'CreateUser'),
    field('建立日期', 'CreateDate', { date: true }),
    field('收入单据', 'SCBillNo', { empty: '(无)' }),
    field('收款方式', 'PayCode'),
    field('单据日期', 'PTime', { date: true }),
    field('收入类别', 'FeiDesc'),
    field('往来单位', 'WLDWNAME'),
    field('归属品牌', 'ComName'),
    field('收款人', 'StaffName'),
    field('账期', 'YM'),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: { caption: '相关图片', slots: [billPicture] },
  toggles: [
    {
      ...locked('ifApprove'),
      does: questionThenRight({
        title: '锁定财务收入单',
        right: 'M06I01I04',
        refused: '没有[核准财务收入单]权限,请联系管理员',
        path: '/AccInPayBill/ApproveLockAccInPayBill',
      }),
      undoes: alreadyDone('财务收入单已锁定'),
    },
    {
      ...approved('fAcc', '财务已核', '财务核准'),
      does: questionThenRight({
        title: '核准财务收入单',
        right: 'M06I01I07',
        path: '/AccInPayBill/fAccAccInPayBill',
      }),
      undoes: alreadyDone('财务收入单已核准'),
    },
  ],
})
