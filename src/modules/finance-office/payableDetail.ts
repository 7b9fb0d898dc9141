import { type BillPictures, billPicture, financeChanges, readFrom } from '@/business/finance/bills'
import { alreadyDone } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import type { MasterDetail } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import type { Payable } from './records'

const { questionThenRight } = financeChanges('frmPchsOtherNeedPay')

export default documentDetail<Payable, MasterDetail<Payable> & BillPictures>({
  title: '工厂其他应付单据详情',
  number: 'strBillNo',
  load: readFrom('/AccPchsOtherNeedPay/GetAccPchsOtherNeedPayBillNo'),
  lead: field('其他应付', 'BillNo'),
  sums: [field('本次应付', 'PayAmount'), field('手续费', 'fee')],
  fields: [
    field('建立人', 'CreateUser'),
    field('建立日期', 'CreateDate', { date: true }),
    field('工厂单据', 'SCBillNo', { empty: '(无)' }),
    field('销售员', 'StaffName'),
    field('单据日期', 'PTime', { date: true }),
    field('工厂', 'DistName'),
    field('付款方式', 'PayCode'),
    field('归属品牌', 'ComName'),
    field('支出类别描述', 'feidesc'),
    field('账期', 'YM'),
    field('支出类别代号', 'feicode'),
    field('单据类型', 'billType'),
    field('责任方', 'fdutyUnit'),
    field('审批状态', 'fsuperior', { look: 'strong' }),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: { caption: '相关图片', slots: [billPicture] },
  toggles: [
    {
      ...locked('ifApprove'),
      does: questionThenRight({
        title: '锁定工厂其他应付单',
        right: 'M05I04I04',
        refused: '没有[核准工厂其他应付单]权限,请联系管理员',
        path: '/AccPchsOtherNeedPay/ApproveLockAccPchsOtherNeedPay',
      }),
      undoes: alreadyDone('工厂其他应付单据已锁定'),
    },
    {
      ...approved('fAcc', '财务已核', '财务核准'),
      does: questionThenRight({
        title: '核准工厂其他应付单',
        right: 'M05I04I07',
        path: '/AccPchsOtherNeedPay/fAccAccPchsOtherNeedPay',
      }),
      undoes: alreadyDone('工厂其他应付单已核准'),
    },
  ],
  approval: {
    shownBy: 'M05I04I08',
    form: 'frmPchsOtherNeedPay',
    kind: '工厂其他应付单',
  },
})
