import type { Lookup } from './lookup'

/** A name with its code, as the tenant's server lists stores, brands and warehouses. */
export interface CodeName {
  ComCode: string
  ComName: string
}

export interface StaffEntry {
  /** The staff id, which requests send. */
  JobNum: string
  StaffName: string
  /** The store that the person works in. */
  BranchCode: string
  comName: string
  StaffTel: string
}

const named = { value: 'ComCode', text: 'ComName' } as const

export const stores: Lookup<CodeName> = {
  request: { path: '/query/GetBranchList' },
  ...named,
  refusedAdds: '，请选择其他分店',
}

/** The companies behind the brands. */
export const brandCompanies: Lookup<CodeName> = { request: { path: '/query/GetCompanyList' }, ...named }

/** Everybody, whatever store they work in. */
export const allStaff: Lookup<StaffEntry> = {
  request: { path: '/Query/GetJobNumList', fields: { comcode: 'all' } },
  value: 'JobNum',
  text: 'StaffName',
}
