import { type CustomerForm, customerRow } from '@/business/customer/fields'
import { customerForm, portraitOf, portraitSent } from '@/business/customer/form'
import type { CustomerRecord } from '@/business/customer/records'
import type { Extras } from '@/host/windows'
import { asJson } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'

/** What the record lacks is left out, unless the form has filled it in. */
const kept = (text: string, before: unknown) => (text || before != null ? text : undefined)

export default documentForm<CustomerForm, Extras<'customer_details_nav'>, CustomerRecord[] | null>({
  title: () => '修改老客户资料',
  adds: () => false,
  load: ({ custcode, custType }) => ({
    path: '/precustomer/getdetailbycustcode',
    method: 'GET',
    fields: { custcode, custType },
  }),
  start({ custcode }, found) {
    const record = found?.[0]
    return record && { ...customerForm(record, record), FPreCode: custcode }
  },
  missing: '客户资料不存在,请重新选择!',
  rows: [
    {
      heading: '基本信息',
      rows: [
        customerRow('CustName', 'CustZipCode'),
        customerRow('CustMob'),
        { ...customerRow('CustTel'), when: () => true },
        customerRow('QQ'),
        customerRow('Email'),
        customerRow('CustFrom'),
        customerRow('HeadPortrait'),
      ],
    },
    {
      heading: '房产信息',
      rows: [customerRow('FXQ'), customerRow('Position'), customerRow('CustAddress'), customerRow('FImportant1')],
    },
    {
      heading: '更多信息',
      rows: [
        customerRow('FGrade'),
        customerRow('FNation'),
        customerRow('CustDept'),
        customerRow('CustInstrest'),
        customerRow('Birthday'),
        customerRow('HomeDay'),
        customerRow('MerryDay'),
      ],
    },
  ],
  pictures: portraitOf('老客户'),
  checks: [
    { stop: ({ form }) => !form.CustName.trim() && '客户姓名不能为空或者为空格!', frees: true },
    { stop: ({ form }) => !form.CustMob.trim() && '客户电话不能为空或者为空格！', frees: true },
  ],
  save: ({ form }) => ({
    path: '/Cust/SQLEditRegularOldCust',
    fields: asJson({
      strOldCustData: {
        FPreCode: form.FPreCode,
        CustCode: form.CustCode,
        CustName: form.CustName,
        HeadPortrait: portraitSent(form),
        CustZipCode: form.CustZipCode,
        FNation: form.FNation,
        FGrade: form.FGrade,
        CustMob: form.CustMob,
        Position: form.Position,
        CustAddress: form.CustAddress,
        Longitude: kept(form.Longitude, form.stored.Longitude),
        Latitude: kept(form.Latitude, form.stored.Latitude),
        FXQ: form.FXQ,
        FImportant1: form.FImportant1,
        CustFrom: form.CustFrom,
        Birthday: form.Birthday,
        FBDateType: form.FBDateType,
        HomeDay: form.HomeDay,
        FHDateType: form.FHDateType,
        MerryDay: form.MerryDay,
        FMDateType: form.FMDateType,
        JobNum: form.stored.JobNum,
        CUser: form.stored.CUser,
        Comcode: form.stored.Comcode,
        CustTel: form.CustTel,
        Comname: form.stored.Comname,
        QQ: form.QQ,
        Email: form.Email,
        CustDept: form.CustDept,
        CustInstrest: form.CustInstrest,
      },
    }),
  }),
  saves: '立即提交',
  savesInTitle: '立即提交',
  stays: true,
  tells: (_, opener) => opener?.call('refresh'),
})
