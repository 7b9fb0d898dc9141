import type { CustomerOrder } from '@/business/customer/activities'
import type { Extras } from '@/host/windows'
import { getDateTimeByFmt } from '@/kit/dates'
import { textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import type { Lookup } from '@/kit/lookup/lookup'
import { activityForm, comesInOrder } from '../activityForm'
import type { ReturnVisit } from '../records'

/** A return visit while it is filled in. */
type ReturnVisitForm = Record<Exclude<keyof ReturnVisit, 'SUser'>, string>

const fields = ['FSType', 'FSNo', 'FMYD', 'FBMYYY', 'FYLWT', 'FJY'] as const

/** What a customer has ordered. */
const ordersOf = (query: string): Lookup<Pick<CustomerOrder, 'SO'>> => ({
  request: { path: '/order/getListByCust', method: 'GET', fields: { query } },
  value: 'SO',
  text: 'SO',
})

export default documentForm<ReturnVisitForm, Extras<'follow_add'>, ReturnVisit[] | null>({
  ...activityForm,
  title: (adds) => (adds ? '添加回访' : '修改回访'),
  adds: ({ fId }) => !fId,
  load: ({ fId }) => (fId ? { path: '/revisit/getdetail', method: 'GET', fields: { Id: fId } } : undefined),
  start({ fId, CustCode }, found) {
    const record = found?.[0]
    if (fId && !record) return
    return {
      ...textsOf((record ?? {}) as ReturnVisit, [...fields]),
      Id: String(fId ?? ''),
      CustCode: CustCode || record?.CustCode || '',
      STime: getDateTimeByFmt(record?.STime, 'yyyy-MM-dd'),
      NextTime: getDateTimeByFmt(record?.NextTime, 'yyyy-MM-dd'),
    }
  },
  rows: [
    [
      { label: '回访日期', key: 'STime', as: 'date', hint: '请选择日期', required: true },
      { label: '下次回访', key: 'NextTime', as: 'date', hint: '请选择日期' },
      {
        label: '回访类型',
        key: 'FSType',
        as: 'option',
        from: ['销售回访', '送装回访', '售后回访', '服务回访'],
        hint: '请选择回访类型',
        required: true,
      },
      {
        label: '关联单号',
        key: 'FSNo',
        as: 'option',
        from: ({ CustCode }) => ordersOf(CustCode),
        hint: '请选择关联单号',
        required: true,
      },
      {
        label: '满意度',
        key: 'FMYD',
        as: 'option',
        from: ['非常满意', '一般', '较差', '很差'],
        hint: '请选择客户满意度',
      },
    ],
    [
      { label: '不满意原因', key: 'FBMYYY', as: 'area', hint: '请输入不满意原因' },
      { label: '遗留问题', key: 'FYLWT', as: 'area', hint: '请输入遗留问题' },
      { label: '客户建议', key: 'FJY', as: 'area', hint: '请输入客户建议' },
    ],
  ],
  checks: [
    { stop: ({ form }) => !form.STime && '回访日期不能为空！', frees: true },
    { stop: ({ form }) => !form.FSType && '回访类型不能为空！', frees: true },
    { stop: ({ form }) => !form.FSNo && '关联单号不能为空！', frees: true },
    { does: ({ form }, here) => comesInOrder(here, form.STime, form.NextTime, '下次回访日期不能早于回访日期！') },
  ],
  save: ({ adds, form }) => ({
    path: adds ? '/revisit/add' : '/revisit/edit',
    fields: {
      Id: form.Id,
      CustCode: form.CustCode,
      STime: form.STime,
      NextTime: form.NextTime,
      FSType: form.FSType,
      FSNo: form.FSNo,
      FMYD: form.FMYD,
      FBMYYY: form.FBMYYY,
      FJY: form.FJY,
      FYLWT: form.FYLWT,
    },
  }),
  says: '添加成功！',
})
