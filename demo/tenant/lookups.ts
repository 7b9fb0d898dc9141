/*
 * Answers requests for the names and codes of stores, brands, warehouses and staff, read from the
 * business at each request. The lists of codes all pass through one helper that gives them the
 * same shape, while staff are mapped on their own. Staff can be narrowed to one store, where an
 * empty code or 'all' takes everyone.
 */
import type { Business } from '../business/business.ts'
import { staff } from '../business/staff.ts'
import { brands, stores, warehouses } from '../business/stores.ts'
import { type Endpoint, getOrPost, Misuse, ok } from '../http/endpoints.ts'

/** Names and codes that screens of every area offer to choose from. */
export function endpoints({ all }: Business): Endpoint[] {
  // Copies just the two fields, so nothing else that a row holds goes into the reply.
  const entries = (rows: { ComCode: string; ComName: string }[]) =>
    ok(rows.map(({ ComCode, ComName }) => ({ ComCode, ComName })))

  return [
    /** All stores, or those that somebody may choose: a seller has only their own. */
    getOrPost('/query/GetBranchList', ['jobnum?', 'strtype?'], ({ jobnum, strtype }) => {
      if (strtype !== undefined && strtype !== 'all') throw new Misuse(`strtype is "${strtype}"`)
      if (jobnum === undefined) return entries(all(stores))
      // The role decides: a member with the role 'sales' gets the one store whose code equals
      // their UserComCode, anyone else gets all of them.
      const member = all(staff).find((one) => one.UserID === jobnum)
      if (!member) throw new Misuse(`there is no staff member "${jobnum}"`)
      return entries(all(stores).filter((one) => member.role !== 'sales' || one.ComCode === member.UserComCode))
    }),
    getOrPost('/query/GetCompanyList', ['comcode?'], () => entries(all(brands))),
    getOrPost('/query/GetBrandList', [], () => entries(all(brands))),
    getOrPost('/query/GetStoreList', ['strType?', 'comcode?'], () => entries(all(warehouses))),
    getOrPost('/Query/GetJobNumList', ['comcode?'], ({ comcode = '' }) =>
      ok(
        all(staff)
          .filter((member) => ['', 'all', member.UserComCode].includes(comcode))
          .map((member) => ({
            JobNum: member.UserID,
            StaffName: member.UserName,
            BranchCode: member.UserComCode,
            comName: member.UserAdress,
            StaffTel: member.phone,
            Job: member.UserJob,
          })),
      ),
    ),
  ]
}
