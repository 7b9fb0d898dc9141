/** An after-sales case as its list shows it. */
export interface AfterSalesRow {
  fCstAddress: string
  fSale: string
  fRequestDate: string
  fSSO: string
  fCstName: string
  fComName: string | null
  fPayFee: number
  fReciveFee: number
  fRequest: string | null
  fChargeSuggest: string | null
  fBusApp: boolean
  fIsApproved: boolean
  fProcess: string
  fOver: boolean
}
