import { field } from '@/kit/card/field'
import { lentGoodsDetail } from './lentGoods'

export default lentGoodsDetail({
  title: '还货管理详情',
  name: '还货管理',
  form: 'frmStkLend',
  bill: 'stkInNo',
  number: 'strStkInNo',
  load: '/StoLend/GetStoInLendItemByStkNo',
  lead: field('入库单号', 'stkInNo'),
  pieces: field('入库总数', 'fsendqtyAll', { look: 'red' }),
  fields: [
    field('仓管员', 'staffName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('品牌区域', 'ComName'),
    field('送货单号', 'SCSendNo'),
    field('入库仓库', 'storeName'),
    field('发票单号', 'InvoiceNo'),
    field('入库日期', 'stime', { date: true }),
    field('入库原因', 'ReasDesc'),
  ],
  mobile: 'Custmob',
  picture: { right: 'M05I21I02', record: '/StoLend/fStoInLendUpLoadImage', number: 'strStkInOtherNo' },
  review: { right: 'M05I21I08', refused: '业务审核还货管理', path: '/StoLend/fbusappLockStoInLend' },
  unreview: { right: 'M05I21I08', refused: '取消业务审核还货管理', path: '/StoLend/fbusunappLockStoInLend' },
  lock: { right: 'M05I21I04', refused: '锁定还货管理订单', path: '/StoLend/ApproveLockStoInLend' },
  // The desktop program has no right of its own for this.
  unlock: { right: 'M05I21I04', refused: '解锁还货管理订单', path: '/StoLend/UnApproveLockStoInLend' },
  approve: { right: 'M05I21I10', refused: '核准还货管理', path: '/StoLend/fAccLockStoInLend' },
  disapprove: { right: 'M05I21I10', refused: '核准还货管理', path: '/StoLend/fUnAccLockStoInLend' },
})
