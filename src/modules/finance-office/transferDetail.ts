import { type BillPictures, financeChanges, readFrom } from '@/business/finance/bills'
import { alreadyDone } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import type { MasterDetail } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { loadedAnew } from '@/kit/pictures/slots'
import { photoFolder } from '@/server/session'
import type { Transfer } from './records'

const { questionThenRight } = financeChanges('frmTransBill')

export default documentDetail<Transfer, MasterDetail<Transfer> & BillPictures>({
  title: '内部转账单详情',
  number: 'strBillNo',
  load: readFrom('/AccInOutBill/GetAccInOutBillItemByBillNo'),
  lead: field('转账单号', 'BillNo'),
  sums: [field('本次转账金额', 'PayAmount'), field('手续费', 'fee')],
  fields: [
    field('建立人', 'CreateUser'),
    field('建立日期', 'CreateDate', { date: true }),
    field('原始单号', 'SCBillNo', { empty: '(无)' }),
    field('转账人员', 'StaffName'),
    field('单据日期', 'PTime', { date: true }),
    field('归属分店', 'BranchName'),
    field('归属品牌', 'ComName'),
    field('转出账户', 'OutCode'),
    field('转入账户', 'InCode'),
    field('账期', 'YM'),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: {
    caption: '相关图片',
    // The server names a transfer's picture, where other bills bring the whole address.
    slots: [
      {
        shows({ master, reply }) {
          const name = reply.billnopic?.[0]?.PicName
          return name ? loadedAnew(photoFolder() + name) : master.fpic
        },
      },
    ],
  },
  toggles: [
    {
      ...locked('ifApprove'),
      does: questionThenRight({
        title: '锁定内部转账单',
        right: 'M06I08I04',
        path: '/AccInOutBill/ApproveLockAccInOutBill',
      }),
      undoes: alreadyDone('内部转账单已锁定', true),
    },
    {
      ...approved('fAcc', '财务已核', '财务核准'),
      does: questionThenRight({
        title: '核准内部转账单',
        right: 'M06I08I07',
        path: '/AccInOutBill/fAccAccInOutBill',
      }),
      undoes: alreadyDone('内部转账单已核准', true),
    },
  ],
})
