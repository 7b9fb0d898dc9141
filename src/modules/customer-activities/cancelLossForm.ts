import type { Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import { documentForm } from '@/kit/form/documentForm'
import type { PickedCustomer } from './records'

/** What is read of the customer who comes back. */
interface LostCustomer {
  CustName: string
  CustZipCode: string | null
  CustMob: string | null
}
type CancelLossForm = LostCustomer & { picked: PickedCustomer }

export default documentForm<CancelLossForm, Extras<'CancelLoss'>, LostCustomer[] | null>({
  title: () => '取消流失',
  adds: () => false,
  load: ({ datacodeB: { fPreCode } }) => ({
    path: '/precustomer/getdetailbycustcode',
    method: 'GET',
    fields: { custcode: fPreCode, custType: '0' },
  }),
  start: ({ datacodeB: picked }, found) => found?.[0] && { ...found[0], picked },
  missing: '客户资料不存在,请重新选择!',
  facts: [
    field('姓名', 'CustName'),
    field('称呼', ({ CustZipCode }) => CustZipCode ?? undefined),
    field('手机', 'CustMob'),
  ],
  rows: [],
  save: ({ form: { picked, CustName, CustZipCode, CustMob } }) => ({
    path: '/precustomer/UnLose',
    fields: {
      ...(picked.fPreCode && { FPreCode: picked.fPreCode, CustCode: picked.CustCode }),
      CustName,
      CustZipCode,
      CustMob,
      FLoseDate: '',
      FLosePP: '',
      FLoseReason: '',
    },
  }),
  saves: '立即提交',
  stays: true,
  tells: (_, opener) => opener?.call('refresh'),
})
