import { allStaff, brandCompanies, storesOrAll } from '@/business/lookup/organisation'
import { usualFactory } from '@/business/lookup/stock'
import { callWindow, type Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import { asJson } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { toFiexds } from '@/kit/money'
import { ofOffsets, ofOrders, ofTyping } from './amounts'
import {
  factories,
  offsetOrders,
  paymentMethods,
  prepaymentsForOrder,
  prepaymentsToOffset,
  products,
  purchaseOrders,
} from './choices'
import PaymentAmounts from './PaymentAmounts.vue'
import { master, newPayment, type Payment, paymentKinds, storedPayment } from './payment'
import { ofPrepayment } from './prepaid'

const none = '------  底线在此  ------'

export default documentForm<Payment, Extras<'FactoryPayment_Add'>>({
  title: (adds) => (adds ? '添加工厂付款单' : '修改工厂付款单'),
  adds: ({ hqj_li }) => hqj_li,
  start: ({ datacodeA: [stored] = [], ...lines }) => (stored ? storedPayment(stored, lines) : newPayment()),
  rows: [
    [
      { label: '付款单号', key: 'BillNo', as: 'shown', when: ({ BillNo }) => !!BillNo },
      {
        label: '品牌',
        key: 'ComName',
        code: 'ComCode',
        as: 'option',
        from: brandCompanies,
        fills: usualFactory(),
        hint: '请选择品牌',
        half: true,
      },
      { label: '分店', key: 'BranchName', code: 'BranchCode', as: 'option', from: storesOrAll, half: true },
      { label: '工厂', key: 'DistName', code: 'DistCode', as: 'option', from: factories, hint: '请选择工厂' },
      { label: '付款日期', key: 'PTime', as: 'date', half: true },
      {
        label: '付款人',
        key: 'StaffName',
        code: 'JobNum',
        as: 'option',
        from: allStaff,
        guard: 2000,
        hint: '请选择付款人',
        half: true,
      },
      { label: '付款类型', key: 'PType', as: 'option', from: paymentKinds, guard: 1000, half: true },
      { label: '付款方式', key: 'PayCode', as: 'option', from: paymentMethods, hint: '选择付款方式', half: true },
      { label: '支出单号', key: 'SCBillNo', as: 'text', hint: '请输入支出单号' },
      { label: '备注', key: 'Remark', as: 'text', hint: '请输入备注' },
    ],
    { component: PaymentAmounts },
  ],
  changed: ofTyping,
  lines: [
    {
      key: 'goodItems',
      tab: '付款采购单',
      card: [
        field('订货单号', 'So'),
        field('工厂单号', 'CSSo'),
        field('发票号', 'InvoiceNo', { empty: '(无)' }),
        field('品牌区域', 'ComName'),
        field('单据日期', 'STime', { date: true }),
        field('已结算金额', 'PayedAmount'),
        field('已结算比例', 'PayedRate'),
        field('本次结算比例', ({ CurPayRate }) => toFiexds(CurPayRate, 2)),
        field('备注', 'Remark', { wide: true }),
      ],
      quantities: [
        field('单据金额', 'TotalAmount'),
        field('本次结算', 'PayAmount'),
        field('未付金额', 'RestAmount', { look: 'red' }),
      ],
      apart: [
        ofPrepayment('预付单号', 'fFCbillNo'),
        ofPrepayment('预付款金额', 'fpreAmount'),
        ofPrepayment('本次冲账金额', 'frelationAmount', 'strong'),
      ],
      sources: [{ text: '选择订单', from: purchaseOrders }],
      buttons: [{ text: '选预付单', from: prepaymentsForOrder, follows: ofOffsets }],
      editor: {
        title: '修改采购单内容',
        rows: [
          { label: '本次结算', key: 'PayAmount', as: 'money', hint: '本次结算金额' },
          { label: '本次冲账金额', key: 'frelationAmount', as: 'money' },
          { label: '备注', key: 'Remark', as: 'text' },
        ],
      },
      added: ofOrders,
      edited: ofOrders,
      deleted: ofOrders,
      none,
    },
    {
      key: 'goodItemsRev',
      tab: '付款产品',
      card: [
        field('产品名称', 'ffgname'),
        field('产品代号', 'ffgcode'),
        field('工厂单号', 'CSSo'),
        field('品牌名称', 'ComName'),
        field('订货单号', 'So'),
        field('发票号', 'InvoiceNo'),
        field('规格', 'ffgdesc'),
        field('单据日期', 'Stime', { date: true }),
      ],
      quantities: [
        field('金额', 'fAmount'),
        field('单据金额', 'TotalAmount'),
        field('已结算', 'PayedAmount'),
        field('未结算', 'UnPayAmount'),
      ],
      sources: [{ text: '选择产品', from: products }],
      none,
    },
    {
      key: 'goodItemsSOInfo',
      tab: '冲账明细',
      card: [
        field('订货单号', 'So'),
        field('工厂单号', 'CSSo'),
        field('发票号', 'InvoiceNo', { empty: '(无)' }),
        field('品牌区域', 'ComName'),
        field('单据日期', 'Stime', { date: true }),
      ],
      quantities: [
        field('单据金额', 'TotalAmount'),
        field('已冲账金额', 'frelationedAmount'),
        field('本次冲账金额', 'frelationAmount'),
      ],
      apart: [ofPrepayment('预付单号', 'fFCbillNo'), ofPrepayment('预付款金额', 'fpreAmount')],
      sources: [{ text: '选择订单', from: offsetOrders }],
      buttons: [{ text: '选预付单', from: prepaymentsToOffset }],
      editor: {
        title: '修改冲账明细',
        rows: [{ label: '本次冲账金额', key: 'frelationAmount', as: 'money', hint: '本次冲账金额金额' }],
      },
      added: ofOffsets,
      edited: ofOffsets,
      deleted: ofOffsets,
      none,
    },
  ],
  save: ({ form, adds }) => ({
    path: adds ? '/pchsPaybill/sqlAddPchspayBill' : '/pchsPaybill/sqlEditPchspayBill',
    fields: asJson({
      strPchspayBillMst: master(form),
      strPchspayBillItem: form.goodItems,
      strPchspayBillffgItem: form.goodItemsRev,
      strPchspayBillRelationItem: form.goodItemsSOInfo,
    }),
  }),
  lost: '网络异常！异常Return',
  tells: ({ adds }) =>
    adds ? callWindow('FactoryPayment', 'pulldownRefresh') : callWindow('FactoryPayment_details', 'refresh'),
})
