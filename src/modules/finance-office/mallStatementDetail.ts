import { financeChanges, readFrom } from '@/business/finance/bills'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { subtract } from '@/kit/money'
import type { MallCashBack, MallDeduction, MallStatement, SettledReceipt } from './records'

interface Reply {
  list: MallStatement[]
  item: SettledReceipt[]
  itemFei: MallDeduction[]
  itemRev: MallCashBack[]
}

const { questionThenRight } = financeChanges('frmMarketPayBill')

export default documentDetail<MallStatement, Reply>({
  title: '商场对账单详情',
  number: 'strBillNo',
  load: readFrom('/AccMarketPayBill/GetMarketPayBillItemByBillNo'),
  lead: field('对账单号', 'BillNo'),
  sums: [
    field('对账金额', 'PayAmount'),
    field('费用抵扣', 'FeiPay'),
    field('合计', ({ PayAmount, FeiPay }) => subtract(PayAmount, FeiPay)),
  ],
  fields: [
    field('建立人', 'CreateUser'),
    field('建立日期', 'CreateDate', { date: true }),
    field('手工单号', 'SCBillNo'),
    field('商场名称', 'MarketName'),
    field('收款日期', 'PTime', { date: true }),
    field('经手人', 'StaffName'),
    field('账期', 'YM'),
    field('备注', 'Remark', { wide: true }),
  ],
  pictures: { caption: '相关图片', slots: [{ shows: ({ master }) => master.fImages }] },
  sections: [
    section(
      ({ item }: Reply) => item,
      [
        field('收款单号', 'cstBillNo'),
        field('手工收款号', 'SCBillNo'),
        field('分店', 'ComName'),
        field('客户', 'CustName'),
        field('流水单号', 'OrderBill'),
        field('手工订单号', 'OrderSCSO'),
        field('开单日', 'OrderCtime'),
        field('额外手续费', 'ManualPayFei'),
        field('本次收款', 'PayAmount', { look: 'strong' }),
        field('银行手续费', 'PayFei'),
        field('实收金额', 'RealAmount'),
        field('结算日期', 'PTime', { date: true }),
        field('经手人', 'StaffName'),
        field('建单人', 'CreateUser'),
        field('结算方式', 'PayCode'),
        field('建单日期', 'CreateDate', { date: true }),
        field('备注', 'Remark', { wide: true }),
      ],
      { tab: '收款对账' },
    ),
    section(
      ({ itemFei }: Reply) => itemFei,
      [
        field('支出代号', 'FeiCode'),
        field('付款方式', 'PayCode'),
        field('支出类别', 'FeiName'),
        field('支出金额', 'PayAmount', { look: 'strong' }),
        field('归属门店', 'BranchName'),
        field('合同单号', 'fFCbillNo'),
        field('合同金额', 'famount'),
        field('已付金额', 'foutedAmount'),
        field('备注', 'Remark', { wide: true }),
      ],
      { tab: '其他收支', heading: '费用抵扣' },
    ),
    section(
      ({ itemRev }: Reply) => itemRev,
      [
        field('', () => '商场返现'),
        field('收入代号', 'FeiCode'),
        field('收款方式', 'PayCode'),
        field('收入类别', 'FeiName'),
        field('收入金额', 'PayAmount', { look: 'strong' }),
        field('合同', 'fFCbillNo'),
        field('已收金额', 'finedAmount'),
        field('金额', 'famount'),
        field('备注', 'Remark', { wide: true }),
      ],
      { tab: '其他收支' },
    ),
  ],
  toggles: [
    {
      ...locked('ifApprove'),
      does: questionThenRight({
        title: '锁定商场对账单',
        right: 'M06I10I04',
        path: '/AccMarketPayBill/ApproveLockMarketPayBill',
      }),
      undoes: questionThenRight({
        title: '解锁商场对账单',
        right: 'M06I10I05',
        path: '/AccMarketPayBill/unApproveLockMarketPayBill',
      }),
    },
    {
      ...approved('fAcc', '财务已核', '财务核准'),
      does: questionThenRight({
        title: '核准商场对账单',
        right: 'M06I10I07',
        path: '/AccMarketPayBill/fAccMarketPayBill',
      }),
      undoes: questionThenRight({
        title: '取消核准商场对账单',
        right: 'M06I10I07',
        refused: '没有[核准商场对账单]权限,请联系管理员',
        path: '/AccMarketPayBill/funAccMarketPayBill',
      }),
    },
  ],
})
