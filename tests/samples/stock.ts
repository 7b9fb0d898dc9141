import { factoryGoodsIn } from '../../demo/tenant/stock/goods-in.ts'
import { newest, type Samples } from './sample.ts'

export const samples: Samples = {
  warehouseentryOrder_details: (business) => [{ strStkMoveInNo: newest(factoryGoodsIn, business) }],
}
