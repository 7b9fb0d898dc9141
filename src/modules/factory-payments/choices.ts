import { type Factory, factoriesOf, supplyOf } from '@/business/lookup/stock'
import { type Field, field } from '@/kit/card/field'
import type { FieldChooser, LineChooser } from '@/kit/form/chooser'
import type { Lookup } from '@/kit/lookup/lookup'
import { prepaidOffset, prepaidOrder } from './amounts'
import type { Payment } from './payment'
import type { OffsetOrderLine, PaymentOrderLine, PaymentProductLine, PrepaidPart, PrepaymentRow } from './records'

export const paymentMethods = ({ PType }: Payment): Lookup<{ PayCode: string }> => ({
  request: { path: '/pchsPaybill/GetPayCode', fields: { strPaytyte: PType === '退款' ? '退款' : '付款' } },
  rows: 'list',
  value: 'PayCode',
  text: 'PayCode',
  lost: '网络异常！异常Return',
})

export const factories = ({ ComCode }: Payment): Lookup<Factory> => ({
  ...factoriesOf(ComCode),
  request: supplyOf(ComCode),
})

const searchHint = '请输入关联单号搜索'
const byNumber = { searchHint, searches: ['So', 'CSSo', 'InvoiceNo'] as ('So' | 'CSSo' | 'InvoiceNo')[] }
const needsBrand = ({ ComName }: Payment) => !ComName && '品牌不能为空！！！'

/** The server is used to the mark that its own program leaves on a chosen row. */
const taken = <L extends object>(row: L): L => ({ ...row, Jx_hqj: false })

export const purchaseOrders: LineChooser<PaymentOrderLine, Payment, PaymentOrderLine> = {
  ...byNumber,
  stop: needsBrand,
  request: ({ DistCode, PType, ComName }) => ({
    path: '/pchsPaybill/GetPchsOrderSOInfo',
    fields: { strdistcode: DistCode, strPayType: PType, strComName: ComName },
  }),
  card: [
    field('订货单号', 'So'),
    field('品牌', 'ComName'),
    field('工厂单号', 'CSSo'),
    field('单据日期', 'STime', { date: true }),
    field('发票号', 'InvoiceNo'),
    field('单据金额', 'TotalAmount'),
    field('已结算', 'PayedAmount'),
    field('未结算', 'RestAmount', { look: 'strong' }),
  ],
  becomes: taken,
}

export const products: LineChooser<PaymentProductLine, Payment, PaymentProductLine> = {
  ...byNumber,
  stop: needsBrand,
  request: ({ BillNo, DistCode, ComName, goodItems }) => ({
    path: '/pchsPaybill/GetPchsOrderffgInfo',
    fields: {
      strbillno: BillNo,
      strdistcode: DistCode,
      strComName: ComName,
      strsoinfo: JSON.stringify(goodItems),
    },
  }),
  card: [
    field('产品名称', 'ffgname'),
    field('订货单号', 'So'),
    field('品牌名称', 'ComName'),
    field('工厂单号', 'CSSo'),
    field('单据日期', 'Stime', { date: true }),
    field('发票号', 'InvoiceNo'),
    field('产品代号', 'ffgcode'),
    field('规格', 'ffgdesc'),
    field('单据金额', 'TotalAmount'),
    field('已结算', 'PayedAmount'),
    field('未结算', 'UnPayAmount'),
    field('金额', 'fAmount', { look: 'strong' }),
  ],
  becomes: taken,
}

export const offsetOrders: LineChooser<OffsetOrderLine, Payment, OffsetOrderLine> = {
  ...byNumber,
  request: ({ BillNo }) => ({ path: '/pchsPaybill/GetPchsOrderRelationedSOInfo', fields: { strbillno: BillNo } }),
  card: [
    field('订货单号', 'So'),
    field('品牌', 'ComName'),
    field('工厂单号', 'CSSo'),
    field('单据日期', 'Stime', { date: true }),
    field('发票号', 'InvoiceNo'),
    field('单据金额', 'TotalAmount', { look: 'strong' }),
  ],
  becomes: taken,
}

const prepaymentCard: Field<PrepaymentRow>[] = [
  field('单号', 'fFCbillNo'),
  field('分店', 'BranchName'),
  field('单据号', 'SCBillNo'),
  field('收款日期', 'Ptime', { date: true }),
  field('往来单位', 'WLDWName'),
  field('预付金额', 'fpreAmount'),
  field('已关联金额', 'frelationedAmount'),
  field('余额', 'fUnrelationedAmount', { look: 'strong' }),
]
/** One that stands there can be chosen again where it pays more than is paid by now. */
const prepaymentsThat = <L extends PrepaidPart & Partial<Pick<PaymentOrderLine, 'PayAmount'>>>(
  fills: (row: PrepaymentRow, line: L) => Partial<L>,
): FieldChooser<PrepaymentRow, L> => ({
  request: () => ({ path: '/pchsPaybill/GetPchsOrderRelationedFcbillInfo' }),
  card: prepaymentCard,
  searchHint,
  searches: ['fFCbillNo', 'SCBillNo'],
  marked: ({ fFCbillNo }, line) =>
    fFCbillNo === line.fFCbillNo && !(Number(line.frelationAmount) > Number(line.PayAmount)),
  fills,
})
export const prepaymentsForOrder = prepaymentsThat<PaymentOrderLine>(prepaidOrder)
export const prepaymentsToOffset = prepaymentsThat<OffsetOrderLine>(prepaidOffset)
