import type { Lookup } from '@/kit/lookup/lookup'
import { currentUser } from '@/server/session'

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
  Job: string
}

const named = { value: 'ComCode', text: 'ComName' } as const
const ownNumber = () => ({ jobnum: currentUser()?.UserID })

/** Every store, for a form. */
export const stores: Lookup<CodeName> = {
  request: { path: '/query/GetBranchList', method: 'GET' },
  ...named,
  refusedAdds: '，请选择其他分店',
}

/** What is paid for: a store, or all of them together. */
export const storesOrAll: Lookup<CodeName> = {
  ...stores,
  request: { path: '/query/GetBranchList' },
  first: { text: '全部', value: '' },
}

/** The stores that the signed-in person may choose. */
export const ownStores: Lookup<CodeName> = {
  request: () => ({ path: '/query/GetBranchList', method: 'GET', fields: ownNumber() }),
  ...named,
}

/** Those of them that have cameras. */
export const cameraStores: Lookup<CodeName> = {
  request: () => ({ path: '/query/GetBranchCamList', method: 'GET', fields: ownNumber() }),
  ...named,
}

/** Who works in a store; an empty code, or "all", asks for everybody. Some forms ask by GET. */
export const staffOf = (comcode: string, method?: 'GET'): Lookup<StaffEntry> => ({
  request: { path: '/Query/GetJobNumList', method, fields: { comcode } },
  value: 'JobNum',
  text: 'StaffName',
  apart: 'comName',
})

/** Everybody, whatever store they work in. */
export const allStaff = staffOf('all')

export const warehouses: Lookup<CodeName> = { request: { path: '/Query/GetStoreList', method: 'GET' }, ...named }

/** The brands that products bear. */
export const brands: Lookup<CodeName> = { request: { path: '/query/GetBrandList', method: 'GET' }, ...named }

/** What a brand's products are sorted into; without a brand, all there are. */
export const categoriesOf = (comcode: string): Lookup<{ TypeCode: string; TypeName: string }> => ({
  request: { path: '/query/GetfgTypeList', method: 'GET', fields: { comcode } },
  value: 'TypeCode',
  text: ({ TypeName }) => TypeName || '无',
  refused: '获取品牌分类数据失败，请稍后再试。',
})

/** The companies behind the brands, which many forms call 品牌 as well. */
export const brandCompanies: Lookup<CodeName> = { request: { path: '/query/GetCompanyList' }, ...named }
