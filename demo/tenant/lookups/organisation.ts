/*
 * Offers stores, brands, warehouses and staff as codes and names for choosing. Records carry id
 * and name, which one helper turns into the field names of the replies. What a person may see
 * among the stores is left to mayBrowse. Several requests answer under two spellings of their
 * path.
 */
import type { CodeName, StaffEntry } from '../../../src/business/lookup/organisation.ts'
import { brands } from '../../business/brands.ts'
import type { Business } from '../../business/business.ts'
import { colleagues, staff } from '../../business/staff.ts'
import { staffRecords } from '../../business/staff-records.ts'
import { stores } from '../../business/stores.ts'
import { mayBrowse } from '../../business/users.ts'
import { warehouses } from '../../business/warehouses.ts'
import { type Endpoint, get, getOrPost, Misuse, ok } from '../../http/endpoints.ts'

/** Names and codes that screens of every area offer to choose from. */
export function endpoints({ all, find }: Business): Endpoint[] {
  // Takes any rows with an id and a name, which is why stores, brands and warehouses can share it.
  const entries = (rows: { id: string; name: string }[]) =>
    ok(rows.map(({ id, name }): CodeName => ({ ComCode: id, ComName: name })))

  return [
    /** All stores, or those that somebody may browse. */
    getOrPost(['/query/GetBranchList', '/Query/GetBranchList'], ['jobnum?', 'strtype?'], ({ jobnum, strtype }) => {
      // Only 'all' or no strtype is accepted, and neither changes the list.
      if (strtype !== undefined && strtype !== 'all') throw new Misuse(`strtype is "${strtype}"`)
      if (jobnum === undefined) return entries(all(stores))
      // Checked before filtering, so that an unknown number is reported as misuse and cannot look
      // like somebody who may browse no store.
      if (!find(staff, jobnum)) throw new Misuse(`there is no staff member "${jobnum}"`)
      return entries(all(stores).filter(({ id }) => mayBrowse({ find }, jobnum, id)))
    }),
    get('/query/GetBranchCamList', ['jobnum'], () => entries(all(stores).filter(({ camera }) => camera))),
    getOrPost(['/query/GetCompanyList', '/Query/GetCompanyList'], ['comcode?'], () => entries(all(brands))),
    getOrPost(['/query/GetBrandList', '/Query/GetBrandList'], [], () => entries(all(brands))),
    getOrPost(['/query/GetStoreList', '/Query/GetStoreList'], ['strType?', 'comcode?'], () => entries(all(warehouses))),
    getOrPost('/Query/GetJobNumList', ['comcode?'], ({ comcode = '' }) =>
      ok(
        colleagues({ all })
          .filter(({ store }) => ['', 'all', store.id].includes(comcode))
          .map(
            (member): StaffEntry => ({
              JobNum: member.id,
              StaffName: member.name,
              BranchCode: member.store.id,
              comName: member.store.name,
              StaffTel: find(staffRecords, member.id)?.StaffTel ?? '',
              Job: member.job,
            }),
          ),
      ),
    ),
  ]
}
