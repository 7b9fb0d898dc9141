import { factoryReturn } from '../../demo/tenant/purchasing/factory-returns.ts'
import { newest, type Samples } from './sample.ts'

export const samples: Samples = {
  returndetails_details: (business) => [{ strStkRetNo: newest(factoryReturn, business) }],
}
