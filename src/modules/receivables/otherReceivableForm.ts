import { type FoundCustomer, nameAndMobile } from '@/business/lookup/customers'
import { allStaff, brandCompanies, stores } from '@/business/lookup/organisation'
import { callWindow, type Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import type { FieldChooser } from '@/kit/form/chooser'
import { asJson } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import type { Lookup } from '@/kit/lookup/lookup'
import { type Bill, newBill, recordOf, storedBill } from './otherReceivableBill'

const payMethods: Lookup<{ PayCode: string }> = {
  request: { path: '/AccOtherPayBill/GetPayCode' },
  value: 'PayCode',
  text: 'PayCode',
}

const searchHint = '客户名称搜索'

const customers: FieldChooser<FoundCustomer, Bill> = {
  request: (_, strcust) => ({ path: '/CustService/getcstinfo', fields: { strcust } }),
  rows: ({ torderUsed }: { torderUsed?: FoundCustomer[] }) => torderUsed,
  card: [field('客户', 'CustName'), field('手机号', 'CustMob'), field('客户代号', 'CustCode')],
  searchHint,
  marked: (customer, { CustCode }) => customer.CustCode === CustCode,
  lastTapCounts: true,
  // The after-sales case belongs to the customer that stood there before.
  fills: (customer) => ({ CustCode: customer.CustCode, customer: nameAndMobile(customer), fsso: '' }),
}

interface AfterSalesCase {
  fsso: string
  fCstName: string
  fCstMobile: string
}
const afterSalesCases: FieldChooser<AfterSalesCase, Bill> = {
  stop: ({ CustCode }) => !CustCode && '请选选择客户',
  request: ({ CustCode }) => ({ path: '/AccOtherPayBill/getSaleServicebill', fields: { strcustcode: CustCode } }),
  card: [field('售后单', 'fsso'), field('客户', 'fCstName'), field('手机号', 'fCstMobile')],
  searchHint,
  searches: ['fCstName'],
  marked: (one, { fsso }) => one.fsso === fsso,
  guard: 2000,
  lastTapCounts: true,
  fills: ({ fsso }) => ({ fsso }),
}

export default documentForm<Bill, Extras<'CustomerPayable_add'>>({
  title: (adds) => (adds ? '添加客户其他应收单据' : '修改客户其他应收单据'),
  adds: ({ datacodeA }) => !datacodeA,
  start: ({ datacodeA }) => (datacodeA ? storedBill(datacodeA) : newBill()),
  rows: [
    [{ label: '其他应收', key: 'BillNo', as: 'shown', leads: true, when: ({ BillNo }) => BillNo !== '' }],
    [
      { label: '本应收金额', key: 'PayAmount', as: 'money', leads: true, hint: '0.00' },
      { label: '已收金额', key: 'PayedAmount', as: 'money', hint: '0.00' },
    ],
    [
      { label: '客户', key: 'customer', as: 'sheet', from: customers, hint: '请选择客户' },
      { label: '售后单', key: 'fsso', as: 'sheet', from: afterSalesCases, hint: '请选择售后单' },
      {
        label: '归属品牌',
        key: 'ComName',
        code: 'ComCode',
        as: 'option',
        from: { ...brandCompanies, request: { path: '/Query/GetCompanyList', fields: { comcode: 'all' } } },
        guard: 2000,
        hint: '请选择归属品牌',
      },
      { label: '分店', key: 'BranchName', code: 'BranchCode', as: 'option', from: stores },
    ],
    [
      { label: '收款方式', key: 'PayCode', as: 'option', from: payMethods, guard: 2000, hint: '请选择收款方式' },
      { label: '收款日期', key: 'PTime', as: 'date', title: '请选择申请时间日期' },
      { label: '发票号', key: 'SCBillNo', as: 'text', hint: '请输入发票号' },
      { label: '销售员', key: 'StaffName', code: 'JobNum', as: 'option', from: allStaff, guard: 2000 },
      { label: '备注', key: 'Remark', as: 'area', hint: '请输入备注' },
    ],
  ],
  save: ({ form, adds }) => ({
    path: adds ? '/AccOtherPayBill/SQLAddOtherPayBill' : '/AccOtherPayBill/SQLEditOtherPayBill',
    fields: asJson({ strOtherPayBillItem: recordOf(form, adds) }),
  }),
  saves: '立即提交',
  tells: ({ adds }) => callWindow(adds ? 'CustomerPayable' : 'CustomerPayable_details', 'refresh'),
})
