/*
 * Leads through placing an order at the desk: looking at a product, choosing a customer, adding
 * pictures and the final success page. Product and customer come from the demo, while the order is
 * a fixed one that the last two steps share as text. Nothing ties that order's customer to the one
 * looked up.
 */
import type { Business } from '../../demo/business/business.ts'
import { customers } from '../../demo/business/customers.ts'
import { products } from '../../demo/business/products.ts'
import type { Samples } from './sample.ts'

/**
 * Answers undefined when there are no products; unlike the customer below, that isn't treated as
 * an error.
 */
const productOf = ({ all }: Business) => all(products)[0]?.id
const header = { CustName: '陈静怡', CustMob: '13800002615', CustTel: '', CustSendAddress: '翡翠湾花园 8 栋 1602' }
/**
 * Both parts are JSON text and not objects: '[]' is an order without any lines.
 */
const order = { strOrder: JSON.stringify(header), strOrderItem: '[]' }

export const samples: Samples = {
  GoodDetail: (business) => [{ fromTo: 1, goodId: productOf(business), hqj_fclrCode: '' }],
  good_detail_mui: (business) => [
    {
      fromTo: 5,
      goodId: productOf(business),
      productInfo: { Ffgcode: productOf(business), FQty: 1, FOrderUp: 100, FgDiscount: 100 },
      bViewPchsRights: 1,
    },
  ],
  order_create_mui1: ({ all }) => {
    const [customer] = all(customers)
    // Without this check, taking the customer apart in the next statement would fail with a less
    // telling error.
    if (!customer) throw new Error('The demo has no customers.')
    // Renames the customer's fields to the window's keys; the address goes in as `FXQ`. A customer
    // may have no seller, hence the '' for `StaffName`.
    const { id: UserID, name: CustName, mobile: CustMob, address: FXQ, seller } = customer
    return [{ userInfo: { UserID, CustName, CustMob, FXQ, StaffName: seller?.name ?? '' } }]
  },
  successfulOrder: () => [
    {
      orderNumber: 'XS2606180012',
      Customer: { strSO: 'XS2606180012', strcustCode: 'KH0001', TotalAmount: 1000 },
      orderful: order.strOrder,
      orderfuk: order.strOrderItem,
    },
  ],
  UploadPictures: () => [order],
}
