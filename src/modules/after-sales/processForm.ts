import { callWindow, type Extras } from '@/host/windows'
import { dayKey, dayOf } from '@/kit/dates'
import type { MasterDetail } from '@/kit/detail/definition'
import { asJson, textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { currentUser } from '@/server/session'
import type { AfterSalesOrder } from './records'

interface Processing {
  fProcess: string
  fFeedBack: string
  fProcessUser: string
  fProcessDate: string
  fReciveFee: string
  fPayFee: string
  fRemark: string
  fSSO: string
  Images: string
  fCstAddress: string
}

/** What was done about an order, by whoever fills this in. */
export default documentForm<Processing, Extras<'AfterSales_nav'>, MasterDetail<AfterSalesOrder>>({
  title: () => '售后处理',
  adds: () => false,
  load: ({ strfsso }) => ({
    path: '/SaleService/GetSaleServiceItemByfsso',
    method: 'GET',
    fields: { strfsso },
  }),
  start({ strfsso, fCstAddress }, loaded) {
    const order = loaded?.list?.[0]
    if (!order) return
    return {
      ...textsOf(order, ['fProcess', 'fFeedBack', 'fReciveFee', 'fPayFee', 'fRemark']),
      fProcessUser: currentUser()?.UserName ?? '',
      fProcessDate: dayOf(order.fProcessDate) || dayKey(),
      fSSO: strfsso,
      Images: '',
      fCstAddress: order.fCstAddress ?? fCstAddress,
    }
  },
  rows: [
    [
      { label: '处理方式', key: 'fProcess', as: 'area', hint: '请输入处理方式' },
      { label: '客户反馈', key: 'fFeedBack', as: 'area', hint: '请输入客户反馈' },
      { label: '处理者', key: 'fProcessUser', as: 'shown' },
      { label: '处理日期', key: 'fProcessDate', as: 'date' },
      { label: '收费金额', key: 'fReciveFee', as: 'money', unit: '元', hint: '请输入金额' },
      { label: '发生费用', key: 'fPayFee', as: 'money', unit: '元', hint: '请输入费用' },
      { label: '备注', key: 'fRemark', as: 'area' },
    ],
  ],
  /** The server takes a processing only behind an upload, which never has a picture. */
  pictures: {
    areas: [],
    upload: '/upfileload/UploadImg3',
    purpose: { camera: '', gallery: '' },
  },
  save: ({ form }) => ({
    path: '/SaleService/SqlProcessSaleService',
    fields: asJson({
      strSaleServiceMst: {
        fProcess: form.fProcess,
        fFeedBack: form.fFeedBack,
        fProcessUser: form.fProcessUser,
        fProcessDate: form.fProcessDate,
        fReciveFee: form.fReciveFee,
        fPayFee: form.fPayFee,
        fRemark: form.fRemark,
        fSSO: form.fSSO,
        Images: form.Images,
        fCstAddress: form.fCstAddress,
      },
    }),
  }),
  leaving: ({ opener }) => opener?.call('refresh'),
  tells: () => callWindow('AfterSales_detail', 'refresh'),
})
