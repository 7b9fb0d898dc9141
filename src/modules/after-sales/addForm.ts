import { contactsButton } from '@/business/contact'
import { customerSearch, type FoundCustomer } from '@/business/lookup/customers'
import { callWindow, type Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import { dayKey } from '@/kit/dates'
import { asJson } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { currentUser } from '@/server/session'
import {
  complaintRows,
  documentRows,
  emptyForm,
  noDocuments,
  type OrderForm,
  productLines,
  productRecords,
  salesperson,
  settled,
  storeRow,
} from './orderForm'

/** What belongs to somebody whom the server knows. */
const noCustomer = {
  ...{ fCstCode: '', fCstAddress: '', fSendDate: '', fBuyDate: '', products: [], lacksProducts: false },
  ...noDocuments,
}
const noComplaint = { fRequest: '', fChargeSuggest: '', ComplainantUser: '', ComplainantBranch: '' }

/** Another customer has another complaint. One that was written down before anybody was found is theirs. */
const taken = (found: FoundCustomer, { fCstCode }: OrderForm): Partial<OrderForm> => ({
  ...(fCstCode && { ...noCustomer, ...noComplaint }),
  fCstName: found.CustName,
  fCstMobile: found.CustMob,
  fCstCode: found.CustCode,
  fCstAddress: found.custaddress,
  fComCode: found.comCode,
  fComName: found.comName,
  fSale: found.StaffName,
  isNew: false,
})

/** Whoever isn't new stands there once they are found. */
const isKnown = ({ isNew, fCstName }: OrderForm) => isNew || !!fCstName
const creator = () => currentUser()?.UserName ?? ''
const isEmpty = (text: string) => !text.trim() || Number(text) === 0

export default documentForm<OrderForm, Extras<'AfterSales_add'>>({
  title: () => '添加售后单',
  start({ hqj_liorder, userInfo }) {
    const [customer] = (hqj_liorder === false && userInfo) || []
    return {
      ...emptyForm,
      ...(customer && {
        isPreset: true,
        fCstName: customer.CustName ?? '',
        fCstMobile: customer.CustMob ?? '',
        fCstCode: customer.CustCode ?? '',
        fCstAddress: customer.CustAddress ?? '',
        fComName: customer.Comname ?? '',
        fComCode: customer.Comcode ?? '',
      }),
    }
  },
  rows: [
    {
      facts: [field('建立人', creator), field('', () => dayKey())],
      turns: { label: '新客户', key: 'isNew', when: ({ isPreset }) => !isPreset },
      rows: [
        {
          label: '手机号',
          key: 'search',
          as: 'text',
          hint: '根据手机号或姓名匹配客户信息',
          when: ({ isPreset, isNew }) => !isPreset && !isNew,
          button: customerSearch('fCstCode', taken),
        },
        {
          label: '客户',
          key: 'fCstName',
          as: 'text',
          leads: true,
          required: true,
          hint: '请输入客户名称',
          when: isKnown,
          fixed: ({ isNew }) => !isNew,
        },
        {
          label: '手机',
          key: 'fCstMobile',
          as: 'phone',
          most: 11,
          required: true,
          hint: '请输入手机号码',
          when: isKnown,
          fixed: ({ isNew }) => !isNew,
          button: {
            ...contactsButton<OrderForm>(({ name, mobile }) => ({ fCstName: name, fCstMobile: mobile })),
            when: ({ isNew, isPreset }) => isNew || isPreset,
          },
        },
        { label: '地址', key: 'fCstAddress', as: 'area', hint: '请输入客户地址' },
        { ...storeRow, half: true },
        { ...salesperson(({ fComName }) => !fComName && '请先选择归属分店！！！'), half: true },
      ],
    },
    complaintRows,
    [...documentRows('送货时间', '购买时间'), { label: '安装师傅', key: 'installer', as: 'shown' }],
  ],
  settled(form, key) {
    // Whoever isn't new after all has to be looked up.
    if (key === 'isNew' && form.isNew) return form.fCstCode ? noCustomer : undefined
    if (key === 'isNew') return { ...noCustomer, fCstName: '', fCstMobile: '' }
    return settled(form, key)
  },
  lines: [productLines],
  checks: [
    { stop: ({ form }) => isEmpty(form.fCstName) && '客户名称不能为空！！！' },
    { stop: ({ form }) => isEmpty(form.fCstMobile) && '手机号不能为空！！！' },
  ],
  save: ({ form }) => ({
    path: '/SaleService/SQLAddSaleService',
    fields: asJson({
      strSaleServiceMst: {
        Establish: creator(),
        Handsome: dayKey(),
        fCstName: form.fCstName,
        fCstMobile: form.fCstMobile,
        fCstAddress: form.fCstAddress,
        fSale: form.fSale,
        fComName: form.fComName,
        fComCode: form.fComCode,
        SendOut: form.SendOut,
        fSendDate: form.fSendDate,
        fRequest: form.fRequest,
        fChargeSuggest: form.fChargeSuggest,
        fBuyDate: form.fBuyDate,
        OrderSO: form.OrderSO,
        fCstCode: form.fCstCode,
        ComplainantUser: form.ComplainantUser,
        ComplainantBranch: form.ComplainantBranch,
        fCstTel: '',
        fModiUser: '',
        fRequestDate: '',
        fCharge: '',
        strnewcust: form.isNew ? 1 : 0,
      },
      strSaleServiceBuyMst: productRecords(form.products),
    }),
  }),
  leaving: ({ opener }) => opener?.call('pulldownRefresh'),
  tells({ form }) {
    if (form.isPreset) callWindow('customer_details', 'refresh')
    callWindow('AfterSales', 'refresh')
  },
})
