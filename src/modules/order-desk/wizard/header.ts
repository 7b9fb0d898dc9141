import { shallowReactive } from 'vue'
import { allStaff } from '@/business/lookup/organisation'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { lookUp } from '@/kit/lookup/lookup'
import { textOf } from '@/kit/values'
import { deviceStorage, storedRecord } from '@/phone/storage'
import { sayWhy, tenant } from '@/server/request'
import { untilGone } from '@/server/unwanted'
import type { OrderDraft } from '../records'
import { underway } from '../underway'
import { begunAnew } from './customer'
import type { Desk } from './desk'
import type { HeaderForm } from './headerRows'

/** In the order in which the phone keeps them. */
const empty: OrderDraft = {
  store: '',
  UserComCode: '',
  storePersion: '',
  fSaleCode: '',
  openDate: '',
  manualNumber: '',
  name: '',
  mobile: '',
  telPhone: '',
  address: '',
  sendDate: '',
  shipping: '',
  customization: '',
  fTaxation: '',
  fCommission: '',
  SettleFee: '',
  SJSfee: '',
  temporalDemand: '',
  shippingMethod: '',
  orderType: '',
  config: '',
  remark: '',
  SCON: '',
  SJSLink: '',
  SJSName: '',
  Jx_fSCSoAsSO: false,
  fprovince: '',
  fcity: '',
  fCounty: '',
  Birthday: '',
  fBDateType: '公历',
  CustLinkName: '',
  CustLink: '',
}

/** The header of an order: each change is kept, so that nothing typed is lost with the app. */
export function headerOf(desk: Desk) {
  const key = desk.cart.keyOf('newCustomerInformation')
  const begins = { ...empty, ...desk.starts, ...desk.insists }
  const form = shallowReactive<HeaderForm>({
    ...begins,
    begins,
    match: '',
    isSellerUnclear: !desk.starts.storePersion,
  })
  let isFilled = false

  /** Takes up the draft, once: from then on the form itself is the newest. */
  function begin() {
    if (isFilled) return
    isFilled = true
    const draft = storedRecord<Partial<OrderDraft>>(key)
    if (draft) {
      const isSynced = draft.Jx_fSCSoAsSO !== false && !desk.forgets.includes('Jx_fSCSoAsSO')
      for (const name of desk.forgets) delete draft[name]
      const calendar = draft.fBDateType === '公历' ? '公历' : '农历'
      Object.assign(form, draft, { Jx_fSCSoAsSO: isSynced, fBDateType: calendar }, isSynced && { manualNumber: '' })
      if (isSynced) toast('手工单号与客户订单号同步')
    }
    Object.assign(form, desk.insists)
    fillRegion()
  }

  function keep() {
    const { match, isSellerUnclear, begins: _, ...typed } = form
    const draft: Partial<OrderDraft> = { ...typed, ...desk.keeps }
    for (const name of desk.forgets) delete draft[name]
    deviceStorage.set(key, JSON.stringify(draft))
  }

  /** What stood there before a name or a number was typed over. */
  let former: HeaderForm | undefined
  function fill(fields: Partial<HeaderForm>, isTyping = false) {
    former = isTyping && ('name' in fields || 'mobile' in fields) ? (former ?? { ...form }) : undefined
    // A name that is typed anew belongs to nobody known.
    if ('CustLinkName' in fields && !('CustLink' in fields)) form.CustLink = ''
    Object.assign(form, fields)
    if (fields.Jx_fSCSoAsSO !== undefined) {
      if (fields.Jx_fSCSoAsSO) form.manualNumber = ''
      toast(fields.Jx_fSCSoAsSO ? '手工单号与客户订单号同步' : '已取消同步，可手动输入手工单号')
    }
    keep()
  }

  /** Whoever types another name and then another number has the next customer before them. */
  async function leave(here: AppWindow) {
    const before = former
    const isOther = (key: 'name' | 'mobile') => !!before?.[key] && !form[key].startsWith(before[key])
    // What has come up over the field asks itself, or waits for its own answer.
    if (!before || here.front || desk.cart.customer || !isOther('name') || !isOther('mobile')) return
    former = undefined
    fill(await begunAnew(here, form, before))
  }

  /** Most orders go to the region of the store; an address that stands there may lie elsewhere. */
  function fillRegion() {
    const { fprovince, fcity } = begins
    if (!form.fprovince && !form.address) Object.assign(form, { fprovince, fcity })
  }
  const unwanted = untilGone()
  async function presetRegion(strBranch: string) {
    const reply = await tenant.post<{ torderUsed: Pick<OrderDraft, 'fprovince' | 'fcity'>[] | null }>(
      '/Order/getfprovincefcityByBranch',
      { strBranch },
      { unwanted },
    )
    if (!reply.ok) return sayWhy(reply)
    const [region] = reply.data?.torderUsed ?? []
    if (region) Object.assign(begins, { fprovince: textOf(region.fprovince), fcity: textOf(region.fcity) })
    fillRegion()
  }
  if (desk.insists.UserComCode) presetRegion(desk.insists.UserComCode)

  /** Name and code of a salesperson are one person's. Where the name is nobody's or several people's, somebody chooses. */
  async function findSeller(name: string): Promise<boolean> {
    const [found, namesake] = (await lookUp(allStaff))?.filter(({ text }) => text === name) ?? []
    if (found && !namesake) form.fSaleCode = found.value
    else form.isSellerUnclear = true
    return !form.isSellerUnclear
  }
  /** What the header is completed with. */
  const completion = underway()
  if (form.storePersion && !form.fSaleCode) completion.add(findSeller(form.storePersion))

  return { form, begin, fill, leave, keep, completion }
}
