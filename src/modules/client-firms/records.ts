/** A firm that runs the system, as the maker's register lists it. */
export interface FirmRow {
  CCustName: string | null
  CCustCode: string
  CProvince: string | null
  CCity: string | null
  CBoss: string | null
  CMobilePhone: string | null
  CCustCall: string | null
  CState: string | null
  CStage: string | null
}

export interface Firm {
  CCustName: string | null
  CCustCode: string
  CBoss: string | null
  CMobilePhone: string | null
  CCustCall: string | null
  CCustSex: string | null
  CCustTele: string | null
  CFexes: string | null
  CCustSource: string | null
  CAddress: string | null
  /** What it sells, what kind of business it is, and in which malls. */
  Cbrand: string | null
  COperatType: string | null
  COperatMarket: string | null
  CStorefrontCount: number | string | null
  /** When it signed. */
  strCreatedate: string | null
  CRemark: string | null
}

export interface FirmServer {
  /** With scheme, host and port. */
  CServerAddress: string | null
  strCreatedate: string | null
  CRemark: string | null
}

export interface Contract {
  CContractCode: string | null
  CContractUser: string | null
  CStorePrice: number | string | null
  CStoreCount: number | string | null
  CStoreMoney: number | string | null
  CServerPrice: number | string | null
  CServerMoney: number | string | null
  CNoteFee: number | string | null
  CServiceFee: number | string | null
  CContractMoney: number | string | null
  CAddStorePrice: number | string | null
  strCContractDate: string | null
  strCEffectDate: string | null
  strCreatedate: string | null
  CAddUser: string | null
  CRemark: string | null
}

export interface Contact {
  CLinkmanName: string | null
  /** How they are addressed. */
  CContractUser: string | null
  CLinkmanTele1: string | null
  CLinkmanSex: string | null
  CLinkBirYear: string | null
  /** The calendar of the birthday. */
  CLinkmanBirthday: string | null
  CRemark: string | null
}

export interface FirmRecord {
  list: Firm[] | null
  ItemServer: FirmServer[] | null
  Itemcontract: Contract[] | null
  Itemliaison: Contact[] | null
}

/** A store, as a firm's own server tells it. */
export interface FirmStore {
  BranchName: string | null
  BranchCode: string | null
  CreateDate: string | null
  bLocked: boolean
  fLockUser: string | null
  fLockDate: string | null
}

/** What somebody did there. */
export interface LogEntry {
  UserName: string | null
  /** The address of their computer. */
  IpStr: string | null
  TimeStr: string | null
  DoSomething: string | null
}

/** How much each part of the system is used, in words. */
export interface Usage {
  strinfo0: string | null
  strinfoPrecust1: string | null
  strinfoOrder2: string | null
  strinfoPaybill3: string | null
  strinfoPchsOrder4: string | null
  strinfoSendIn5: string | null
  strinfoStoOut6: string | null
  strinfoStoReturn7: string | null
  strinfoSendInOther8: string | null
  strinfoMove9: string | null
  strinfoCheckstore10: string | null
  strinfosale11: string | null
  strinfocustService12: string | null
  strSKDailyStaff13: string | null
  strFeiPayBill14: string | null
  strAPP15: string | null
}
