import { patrols } from '../../demo/business/patrols.ts'
import { staffRecords } from '../../demo/business/staff-records.ts'
import { users } from '../../demo/business/users.ts'
import { newestOf, type Samples } from './sample.ts'

export const samples: Samples = {
  Employee_details: (business) => [{ struserId: newestOf(business, staffRecords) }],
  ShopPatrolManagement_add: () => [{ hqj_li: 1 }],
  ShopPatrolManagement_details: (business) => [{ strfsNo: newestOf(business, patrols) }],
  UserRights_details: (business) => [{ struserId: newestOf(business, users) }],
  UserRights_modify: (business) => [{ struserId: newestOf(business, users) }],
}
