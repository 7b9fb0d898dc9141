import { customerReturn } from '../../demo/tenant/stock/customer-returns.ts'
import { delivery } from '../../demo/tenant/stock/deliveries.ts'
import { factoryGoodsIn } from '../../demo/tenant/stock/goods-in.ts'
import { otherIn, otherOut } from '../../demo/tenant/stock/other-goods.ts'
import { newest, type Samples } from './sample.ts'

export const samples: Samples = {
  customerReturnNote_Details: (business) => [{ strStkRetNo: newest(customerReturn, business) }],
  otherstorage_details: (business) => [{ strStkInNo: newest(otherIn, business) }],
  otherstorageOut_details: (business) => [{ strStkOutNo: newest(otherOut, business) }],
  'warehouseSendOuttryOrder_details/office': (business) => [{ strStkOutNo: newest(delivery, business) }],
  warehouseentryOrder_details: (business) => [{ strStkMoveInNo: newest(factoryGoodsIn, business) }],
}
