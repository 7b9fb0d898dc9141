import { products } from '../../demo/business/products.ts'
import { newestOf, type Samples } from './sample.ts'

export const samples: Samples = {
  inventory_Details: (business) => [{ ffgcode: newestOf(business, products), strstoreCode: '' }],
}
