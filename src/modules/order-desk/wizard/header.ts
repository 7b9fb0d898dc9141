import { shallowReactive } from 'vue'
import { allStaff } from '@/business/lookup/organisation'
import { confirm } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { lookUp } from '@/kit/lookup/lookup'
import { textOf } from '@/kit/values'
import { deviceStorage, storedRecord } from '@/phone/storage'
import { sayWhy, tenant } from '@/server/request'
import { untilGone } from '@/server/unwanted'
import type { OrderDraft } from '../records'
import { underway } from '../underway'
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
  const begins = { ...empty, ...desk.starts }
  const form = shallowReactive<HeaderForm>({
    ...begins,
    match: '',
    isSellerUnclear: !desk.starts.storePersion,
  })
  let isFilled = false

  /** Takes up the draft, once: from then on the form itself is the newest. Whose it is only the person knows. */
  async function begin(here: AppWindow) {
    if (isFilled) return
    const draft = storedRecord<Partial<OrderDraft>>(key)
    const who = !desk.cart.customer && (draft?.name || draft?.mobile)
    const message = `上次为${who}填写的订单资料还在，要重新填写吗？`
    const isAnew = who && (await confirm(here, { message, yes: '重新填写', no: '继续填写' }))
    if (draft && !isAnew) {
      const isSynced = draft.Jx_fSCSoAsSO !== false && !desk.forgets.includes('Jx_fSCSoAsSO')
      for (const name of desk.forgets) delete draft[name]
      const calendar = draft.fBDateType === '公历' ? '公历' : '农历'
      Object.assign(form, draft, { Jx_fSCSoAsSO: isSynced, fBDateType: calendar }, isSynced && { manualNumber: '' })
      if (isSynced) toast('手工单号与客户订单号同步')
    }
    fillRegion()
    isFilled = true
  }

  function keep() {
    // As long as it's asked about, the draft stays.
    if (!isFilled) return
    const { match, isSellerUnclear, ...draft }: Partial<HeaderForm> = form
    for (const name of desk.forgets) delete draft[name]
    deviceStorage.set(key, JSON.stringify(draft))
  }

  function fill(fields: Partial<HeaderForm>) {
    // A name that is typed anew belongs to nobody known.
    if ('CustLinkName' in fields && !('CustLink' in fields)) form.CustLink = ''
    Object.assign(form, fields)
    // Whoever was matched may have brought no address.
    if ('fprovince' in fields) fillRegion()
    if (fields.Jx_fSCSoAsSO !== undefined) {
      if (fields.Jx_fSCSoAsSO) form.manualNumber = ''
      toast(fields.Jx_fSCSoAsSO ? '手工单号与客户订单号同步' : '已取消同步，可手动输入手工单号')
    }
    keep()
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
  if (begins.UserComCode && !desk.forgets.includes('fprovince')) presetRegion(begins.UserComCode)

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

  return { form, begin, fill, keep, completion }
}
