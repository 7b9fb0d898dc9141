import { textsOf } from '@/kit/form/definition'
import { kept } from '@/kit/form/kept'
import { isTrue } from '@/kit/values'
import { currentUser } from '@/server/session'
import type { DeliveryNote, Receipt } from '../records'

/** The delivery, or the service, that a receipt is for. */
export type About = Pick<DeliveryNote, 'stkOutNo' | 'custName' | 'CustMob' | 'CustSendAddress'> & {
  TSTime: string | null
}

/** What a customer was invited to. */
export interface Invited {
  fshare: boolean
  fAddContact: boolean
}

/** A receipt while it is filled in. */
export interface ReceiptForm extends Invited {
  /** Its number, once the server has given it one. */
  StkOutReNo: string
  ff: string
  ft: string
  fm2: string
  fbuydemand: string
  fremark: string
  fSuggest: string
  /** Addresses of its pictures. */
  Images: string
  /** It takes no change any more. */
  isApproved: boolean
  about: About
  stored?: Receipt
}

export const receiptForm = (about: About, stored?: Receipt): ReceiptForm => ({
  about,
  ...textsOf(stored ?? ({} as Receipt), ['StkOutReNo', 'ff', 'ft', 'fm2', 'fbuydemand', 'fremark', 'fSuggest']),
  fshare: isTrue(stored?.fshare),
  fAddContact: isTrue(stored?.fAddContact),
  Images: stored?.fSendImages ?? '',
  isApproved: isTrue(stored?.ifApprove),
  stored,
})

/**
 * A receipt as the server takes it: it bears the day of the delivery, not its own. That of a service knows nothing of the
 * customer's home.
 */
export const sentReceipt = ({ about, ...form }: ReceiptForm, isService = false) => ({
  StkOutReNo: form.StkOutReNo,
  stkOutNo: about.stkOutNo,
  stime: about.TSTime,
  ...kept(form.stored, { fStatus: '' }),
  fshare: form.fshare ? 1 : 0,
  fAddContact: form.fAddContact ? 1 : 0,
  fSuggest: form.fSuggest,
  fremark: form.fremark,
  ...kept(form.stored, { CreateUser: currentUser()?.UserName ?? '', CreateDate: about.TSTime }),
  ...(!isService && { fbuydemand: form.fbuydemand, ff: form.ff, fm2: form.fm2, ft: form.ft }),
  fSendImages: form.Images,
})
