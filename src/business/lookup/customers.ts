import type { RowButton } from '@/kit/form/definition'
import { pickInto } from '@/kit/form/pickInto'
import type { Lookup } from '@/kit/lookup/lookup'
import { plainMobile } from '@/phone/numbers'

/** A customer as found by a name or a mobile number, with what forms take over from them. */
export interface FoundCustomer {
  CustCode: string
  CustName: string
  CustMob: string
  custaddress: string
  /** The store that looks after them, and who does there. */
  comCode: string
  comName: string
  JobNum: string
  StaffName: string
  /** Rooms, living rooms and square metres of their home. */
  ff: number | string
  ft: number | string
  fm2: number | string
  Birthday: string
  /** The calendar of the birthday: 公历 or 农历. */
  fBDateType: string
}

const rows = 'torderUsed'

/** A customer as forms show them. */
export const nameAndMobile = ({ CustName, CustMob }: Pick<FoundCustomer, 'CustName' | 'CustMob'>) =>
  [CustName, CustMob].filter(Boolean).join('  ')

/** Customers whose name or mobile number holds a text; order forms and their referrers ask with the type "order". */
export const customersMatching = (text: string, strType?: 'order'): Lookup<FoundCustomer> => ({
  request: { path: '/CustService/getcstinfo', fields: { strcust: plainMobile(text), ...(strType && { strType }) } },
  rows,
  value: 'CustCode',
  text: nameAndMobile,
  title: '客户',
  isSearch: true,
  none: '没有找到客户',
})

/**
 * Beside what was typed of a customer: looks them up, and fills in what is known. Whoever stands there already, by `code`,
 * was only found again, and stays as they were filled in.
 */
export const customerSearch = <F extends { search: string }>(
  code: Extract<keyof F, string>,
  taken: (found: FoundCustomer, form: F) => Partial<F>,
  strType?: 'order',
): RowButton<F> => ({
  text: '搜索',
  does: (form, here) =>
    pickInto(here, customersMatching(form.search, strType), (found) =>
      form[code] && form[code] === found.CustCode ? {} : taken(found, form),
    ),
})

export interface DesignerEntry {
  CustCode: string
  CustName: string
  CustMob: string
}
export const designers: Lookup<DesignerEntry> = {
  request: { path: '/order/getsjsinfo' },
  rows,
  value: 'CustCode',
  text: 'CustName',
}

/** Where customers come from, such as 自然进店. */
export const customerSources: Lookup<{ custfrom: string }> = {
  request: { path: '/Cust/GetcustFrom' },
  rows,
  value: 'custfrom',
  text: 'custfrom',
}
/** The same, as orders name them. */
export const orderSources: typeof customerSources = {
  ...customerSources,
  request: { path: '/Cust/GetcustFrom', fields: { strType: 'strOrder' } },
}

/** How far a customer's renovation is. */
export const renovationStages: Lookup<{ fServiceName: string }> = {
  request: { path: '/Cust/GetServiceName' },
  rows,
  value: 'fServiceName',
  text: 'fServiceName',
}

export const houseStyles: Lookup<{ fHouseStyle: string }> = {
  request: { path: '/Cust/GetHouseStyle' },
  rows,
  value: 'fHouseStyle',
  text: 'fHouseStyle',
}
