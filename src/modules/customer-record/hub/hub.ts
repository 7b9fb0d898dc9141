import { type CustomerRecord, kinds } from '@/business/customer/records'

/** The customer whom the page is about, and what it was opened for. */
export interface Hub {
  /** The code that names them: that of the sales opportunity, or the customer's own. */
  datacode: string
  /** One of the `kinds`. */
  custtype: number
  record: CustomerRecord
  /** The whole reply, which other forms take over. */
  found: CustomerRecord[]
  isLost: boolean
}

export const isOpportunity = ({ custtype }: Pick<Hub, 'custtype'>) => custtype === kinds.opportunity

/** Under which codes new activities are kept. */
export const codesOf = (hub: Hub) => ({
  FPreCode: (isOpportunity(hub) && hub.record.FPreCode) || '',
  CustCode: hub.record.CustCode ?? '',
})

/** The same for follow-ups: an old customer is known by the customer's code alone. */
export const followUpCodes = (hub: Hub) => {
  const { FPreCode, CustCode } = codesOf(hub)
  return { FPreCode: isOpportunity(hub) ? FPreCode : CustCode, CustCode }
}
