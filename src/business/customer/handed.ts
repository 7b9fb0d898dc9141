/** What is read of a customer whose page opens a new record for them. */
export interface HandedCustomer {
  CustName: string | null
  CustMob: string | null
  CustCode: string | null
  CustAddress?: string | null
  /** Name and code of the store that they belong to. */
  Comname?: string | null
  Comcode?: string | null
  StaffName?: string | null
}
