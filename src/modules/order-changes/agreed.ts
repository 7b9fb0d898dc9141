import TotalDialog from '@/business/order/TotalDialog.vue'
import { overlay } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { isTrue } from '@/kit/values'
import type { ChangeForm } from './change'
import { atDiscount, atRealAmount } from './totals'

/** Asks for what all goods are to come to, or to cost in percent. */
async function askFor(here: AppWindow, title: string, start: string, refuses: (typed: string) => string | undefined) {
  const [label, decimals] = title === '修改折扣' ? ['改后折扣', 6] : ['改实收金额', 2]
  return overlay<string>(here, TotalDialog, {
    title,
    label,
    decimals,
    start,
    refuses: (typed: string) => (typed === '' ? '不能为空！！！' : refuses(typed)),
  })
}

export async function changeDiscount(form: ChangeForm, here: AppWindow) {
  if (form.lines.length) {
    toast('变更单存在明细调整，不能直接修改折扣')
    return
  }
  const typed = await askFor(here, '修改折扣', form.discountNew, () => undefined)
  return typed === undefined ? undefined : atDiscount(form, typed)
}

const isPriceFixed = ({ fType, fTJ, fZP }: ChangeForm['lines'][number]) =>
  fType === '取消' || isTrue(fTJ) || isTrue(fZP)

export async function changeAmount(form: ChangeForm, here: AppWindow) {
  if (form.lines.length && form.lines.every(isPriceFixed)) {
    toast('变更单存在明细调整，且无新增，修改明细行！不能直接修改整单折后金额')
    return
  }
  const refuses = (typed: string) => (atRealAmount(form, typed) ? undefined : '该金额会使产品价格小于0，不能修改')
  const typed = await askFor(here, '修改实收金额', form.RealAmountNew, refuses)
  return typed === undefined ? undefined : atRealAmount(form, typed)
}
