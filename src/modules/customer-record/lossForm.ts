import type { CustomerRecord } from '@/business/customer/records'
import { confirm } from '@/host/dialogs'
import type { AppWindow, Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import type { Filled, FormDefinition } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'

/** A customer who is lost, or won back. */
interface LossForm {
  FPreCode: string
  CustCode: string
  CustName: string
  CustZipCode: string
  CustMob: string
  CustTel: string
  FLoseDate: string
  /** Where they bought instead, and why. */
  FLosePP: string
  FLoseReason: string
  /** They were lost before, and come back. */
  comesBack: boolean
}
type FilledLoss = Filled<LossForm>

const comesBack = ({ CustStateType }: Extras<'customer_lose'>) => CustStateType === 'loss'
const goes = (form: LossForm) => !form.comesBack

const asksFirst = ({ adds }: FilledLoss, here: AppWindow) =>
  !adds || confirm(here, { title: '确定流失当前客户吗？', message: '流失客户' })

export const loss: FormDefinition<LossForm, Extras<'customer_lose'>, CustomerRecord[] | null> = {
  title: (adds) => (adds ? '流失客户' : '取消流失'),
  adds: (extras) => !comesBack(extras),
  load: ({ custcode, custType }) => ({
    path: '/precustomer/getdetailbycustcode',
    method: 'GET',
    fields: { custcode, custType },
  }),
  start(extras, found) {
    const record = found?.[0]
    return (
      record && {
        FPreCode: extras.custcode,
        CustCode: record.CustCode ?? '',
        CustName: record.CustName ?? '',
        CustZipCode: record.CustZipCode ?? '',
        CustMob: record.CustMob ?? '',
        CustTel: record.CustTel ?? '',
        FLoseDate: '',
        FLosePP: '',
        FLoseReason: '',
        comesBack: comesBack(extras),
      }
    )
  },
  missing: '客户资料不存在,请重新选择!',
  facts: [field('姓名', 'CustName'), field('称呼', 'CustZipCode'), field('手机', 'CustMob'), field('微信', 'CustTel')],
  rows: [
    [
      { label: '流失日期', key: 'FLoseDate', as: 'date', when: goes },
      { label: '流失品牌', key: 'FLosePP', as: 'text', hint: '请输入流失品牌', when: goes },
      { label: '流失原因', key: 'FLoseReason', as: 'area', hint: '请输入客户流失原因', when: goes },
    ],
  ],
  checks: [
    { stop: ({ adds, form }) => adds && !form.CustName.trim() && '客户姓名不能为空或者为空格!', frees: true },
    {
      stop: ({ adds, form }) =>
        adds && !form.CustMob.trim() && !form.CustTel.trim() && '客户电话或微信不能为空或者为空格！',
      frees: true,
    },
    { does: asksFirst },
  ],
  save: ({ adds, form: { comesBack: _, ...sent } }) => ({
    path: adds ? '/precustomer/lose' : '/precustomer/UnLose',
    fields: sent,
  }),
  saves: '立即提交',
  tells: ({ adds }, opener) => opener?.call('turnedOver', adds),
}

export default documentForm(loss)
