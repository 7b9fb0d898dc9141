import { products } from '../../demo/business/products.ts'
import { newestOf, type Samples } from './sample.ts'

export const samples: Samples = {
  productDetails: (business) => [{ ffgcode: newestOf(business, products) }],
  product_add: () => [{ hqj_li: false }],
  inventory_Details: (business) => [{ ffgcode: newestOf(business, products), strstoreCode: '' }],
}
