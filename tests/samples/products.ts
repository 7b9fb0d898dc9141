/*
 * Opens the product windows with the first product of the demo, mostly by its id alone.
 */
import { products } from '../../demo/business/products.ts'
import type { ProductFlow } from '../../src/modules/stock-enquiry/records.ts'
import { newestOf, type Samples } from './sample.ts'

export const samples: Samples = {
  productDetails: (business) => [{ ffgcode: newestOf(business, products) }],
  product_add: () => [{ hqj_li: false }],
  Purchase_details: ({ all }) => {
    const [product] = all(products)
    // The row carries only the product and its first colour; the cast vouches for the other fields
    // of `ProductFlow`, which are left out. Either id is undefined if the product or colour is
    // missing.
    const row = { ffgCode: product?.id, fClrCode: product?.colours[0]?.id } as ProductFlow
    return [{ strtype: 'fstoqty', strcomArea: product?.brand.name ?? '', datacodeA: row }]
  },
  inventory_Details: (business) => [{ ffgcode: newestOf(business, products), strstoreCode: '' }],
}
