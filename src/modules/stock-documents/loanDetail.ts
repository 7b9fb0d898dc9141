import { field } from '@/kit/card/field'
import { lentGoodsDetail } from './lentGoods'

export default lentGoodsDetail({
  title: '借货管理详情',
  name: '借货管理',
  form: 'frmStkBorrow',
  bill: 'stkOutNo',
  number: 'strStkOutNo',
  load: '/StoBorrow/GetStoOutBorrowItemByStkNo',
  lead: field('出库单号', 'stkOutNo'),
  pieces: field('出库总数', 'fsendqtyAll', { look: 'red' }),
  fields: [
    field('经手人', 'staffName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('品牌区域', 'ComName'),
    field('送货单号', 'SCSendNo'),
    field('出库仓库', 'storeName'),
    field('发票号', 'InvoiceNo'),
    field('出库日期', 'stime', { date: true }),
    field('出库原因', 'ReasDesc'),
  ],
  mobile: 'CustMob',
  picture: { right: 'M05I20I02', record: '/StoBorrow/fStoOutBorrowUpLoadImage', number: 'strStkOutOtherNo' },
  review: { right: 'M05I20I08', refused: '业务审核借货管理', path: '/StoBorrow/fbusAppLockStoOutOther' },
  unreview: { right: 'M05I20I08', refused: '取消业务审核借货管理', path: '/StoBorrow/fbusunAppLockStoOutOther' },
  lock: { right: 'M05I20I04', refused: '锁定借货管理订单', path: '/StoBorrow/ApproveLockStoOutOther' },
  unlock: { right: 'M05I20I05', refused: '解锁借货管理订单', path: '/StoBorrow/UnApproveLockStoOutOther' },
  approve: { right: 'M05I20I09', refused: '财务核准借货管理', path: '/StoBorrow/fAccLockStoOutOther' },
  disapprove: { right: 'M05I20I09', refused: '财务核准借货管理', path: '/StoBorrow/fUnAccLockStoOutOther' },
})
