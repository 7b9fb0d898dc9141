import { allStaff, brandCompanies, type CodeName, storesOrAll } from '@/business/lookup/organisation'
import { callWindow, type Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import { asJson } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import {
  contracts,
  customers,
  expenseItems,
  expenseTypes,
  orders,
  partners,
  paymentMethods,
} from './expenditureChoices'
import { lineTotal, master, newSheet, orderKinds, type Sheet, storedSheet, storeIsUnknown } from './expenditureSheet'

/** What the lines come to stands in place of a typed amount, as long as there are any that have one. */
function totalOf({ lines, isTotal }: Sheet): Partial<Sheet> {
  const PayAmount = lineTotal(lines)
  if (Number(PayAmount) === 0 && !isTotal) return {}
  return { PayAmount, isTotal: Number(PayAmount) !== 0 }
}

export default documentForm<Sheet, Extras<'FinancialExpenditureSheet_add'>, CodeName[]>({
  title: (adds) => (adds ? '添加财务支出单' : '修改财务支出单'),
  adds: ({ hqj_li }) => hqj_li,
  load: ({ hqj_li }) => (hqj_li ? undefined : { path: '/query/GetBranchList' }),
  start: ({ datacodeA: [stored] = [], goodItems }, named) =>
    stored ? storedSheet(stored, goodItems ?? [], named ?? []) : newSheet(),
  rows: [
    [
      {
        label: '本次支出额',
        key: 'PayAmount',
        as: 'money',
        leads: true,
        hint: '0.00',
        fixed: ({ isTotal }) => isTotal,
      },
      { label: '手续费', key: 'fee', as: 'money', hint: '0.00' },
    ],
    [
      { label: '支出单据号', key: 'SCBillNo', as: 'text', hint: '请输入支出单据号' },
      { label: '支出类别', key: 'FeiDesc', code: 'Feicode', as: 'option', from: expenseTypes, hint: '请选择支出类别' },
      { label: '单据日期', key: 'PTime', as: 'date' },
      { label: '归属品牌', key: 'ComName', code: 'ComCode', as: 'option', from: brandCompanies, hint: '选择归属品牌' },
      {
        label: '归属分店',
        key: 'BranchName',
        code: 'BranchCode',
        as: 'option',
        from: storesOrAll,
        hint: '选择归属分店',
      },
      { label: '往来单位', key: 'WLDWNAME', code: 'WLDWCODE', as: 'option', from: partners, hint: '请选择往来单位' },
      {
        label: '付款人',
        key: 'UserName',
        code: 'JobNum',
        as: 'option',
        from: allStaff,
        guard: 2000,
        hint: '请选择付款人',
      },
    ],
    [
      { label: '合同单号', key: 'fFCbillNo', as: 'sheet', from: contracts, hint: '请选择' },
      { label: '付款方式', key: 'PayCode', as: 'option', from: paymentMethods, hint: '请选择' },
      {
        label: '客户订单',
        kind: { key: 'fSOtype', from: orderKinds },
        key: 'so',
        as: 'sheet',
        from: orders,
        hint: '请选择订单',
      },
    ],
    [
      { label: '收款人', key: 'fReceivestaff', as: 'text', hint: '请输入' },
      { label: '客户姓名', key: 'CustName', as: 'sheet', from: customers, hint: '请选择' },
      { label: '收款行', key: 'fReceiveBank', as: 'text', hint: '请输入收款行' },
      { label: '收款信息', key: 'fReceiveInfo', as: 'area', hint: '请输入收款信息' },
      { label: '备注', key: 'Remark', as: 'area', hint: '请输入备注' },
    ],
  ],
  // Orders and contracts are those of a store, and orders those of a kind.
  changed(_, key) {
    if (key === 'BranchCode') return { so: '', fFCbillNo: '' }
    return key === 'fSOtype' && { so: '' }
  },
  lines: [
    {
      key: 'lines',
      heading: '支出明细',
      sums: [field('合计', ({ lines }) => (lines.length ? lineTotal(lines) : undefined), { look: 'strong' })],
      card: [
        field('类别名称', 'FeiDesc'),
        field('类别代号', 'FeiCode'),
        field('支出金额', 'PayAmount', { look: 'strong' }),
        field('备注', 'Remark', { wide: true }),
      ],
      sources: [{ text: '添加支出类别', from: expenseItems }],
      editor: {
        title: '修改支出内容',
        rows: [
          { label: '支出金额', key: 'PayAmount', as: 'money', hint: '0.00' },
          { label: '备注', key: 'Remark', as: 'area', hint: '请输入备注' },
        ],
      },
      edited: totalOf,
      deleted: totalOf,
    },
  ],
  checks: [{ stop: ({ form }) => storeIsUnknown(form) && '请选择归属分店', frees: true }],
  save: ({ form, adds }) => ({
    path: adds ? '/AccFeiPayBill/sqlAddFeiPayBill' : '/AccFeiPayBill/sqlEditFeiPayBill',
    fields: asJson({ strFeiPayBillMst: master(form), strFeiPayBillItem: form.lines }),
  }),
  lost: '网络异常！异常Return',
  tells: ({ adds }) =>
    adds
      ? callWindow('FinancialExpenditureSheet', 'pulldownRefresh')
      : callWindow('FinancialExpenditureSheet_details', 'refresh'),
})
