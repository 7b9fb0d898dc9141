import { solar } from '@/business/customer/anniversaries'
import { type CustomerForm, customerRow } from '@/business/customer/fields'
import { customerForm } from '@/business/customer/form'
import type { CustomerRecord, Flags } from '@/business/customer/records'
import { ownStores } from '@/business/lookup/organisation'
import type { Extras } from '@/host/windows'
import { asJson } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { currentUser } from '@/server/session'

const lost = '网络异常！！！'

/** A new designer belongs to whoever writes them down. */
const nobodyYet = (): Partial<CustomerRecord> => ({
  JobNum: currentUser()?.UserID,
  StaffName: currentUser()?.UserName,
  FBDateType: solar,
  FHDateType: solar,
  FMDateType: solar,
})

export default documentForm<CustomerForm, Extras<'designer_add'>, CustomerRecord[] | null>({
  title: (adds) => (adds ? '添加设计师' : '修改设计师资料'),
  adds: ({ custcode }) => !custcode,
  load: ({ custcode, custType }) =>
    custcode ? { path: '/precustomer/getdetailbycustcode', method: 'GET', fields: { custcode, custType } } : undefined,
  start({ custcode }, found) {
    const record = custcode ? found?.[0] : nobodyYet()
    return record && customerForm(record)
  },
  missing: '客户资料不存在,请重新选择!',
  asides: [
    {
      request: () => ({ path: '/Cust/GetSJSGridConfig' }),
      fills: (reply: { list: Flags[] | null } | null) => ({ flags: reply?.list?.[0] ?? {} }),
    },
  ],
  rows: [
    {
      heading: '基本信息',
      rows: [
        customerRow('CustName', 'CustZipCode'),
        {
          label: '分店',
          key: 'Comname',
          code: 'Comcode',
          as: 'option',
          from: { ...ownStores, first: { text: ' ', value: '' }, lost },
          required: true,
        },
        { label: '销售员', key: 'StaffName', as: 'shown', required: true },
        { ...customerRow('CustMob'), as: 'digits', most: 11, button: undefined },
        customerRow('CustTel'),
        { ...customerRow('QQ'), as: 'digits', most: 10 },
        customerRow('Email'),
        customerRow('CustAddress'),
        customerRow('CustDept'),
        customerRow('CustInstrest'),
      ],
    },
    {
      heading: '更多信息',
      rows: [customerRow('Birthday'), customerRow('HomeDay'), customerRow('MerryDay')],
    },
  ],
  save: ({ adds, form }) => ({
    path: adds ? '/Cust/Add' : '/cust/SQLEditDesignerCust',
    fields: asJson({
      strSJSCustData: {
        JobNum: form.JobNum,
        Comname: form.Comname,
        ComCode: form.Comcode,
        CustName: form.CustName,
        CustZipCode: form.CustZipCode,
        CustCode: form.CustCode,
        CustMob: form.CustMob,
        QQ: form.QQ,
        Email: form.Email,
        CustTel: form.CustTel,
        CustAddress: form.CustAddress,
        CustDept: form.CustDept,
        CustInstrest: form.CustInstrest,
        Birthday: form.Birthday,
        FBDateType: form.FBDateType,
        HomeDay: form.HomeDay,
        FHDateType: form.FHDateType,
        MerryDay: form.MerryDay,
        FMDateType: form.FMDateType,
      },
    }),
  }),
  lost,
  saves: '立即提交',
  savesInTitle: '立即提交',
  tells: (_, opener) => opener?.call('refresh'),
})
