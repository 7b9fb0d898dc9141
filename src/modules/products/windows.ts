import type { WindowRegister } from '@/host/windows'
import type { ProductMaster } from './records'

declare module '@/host/windows' {
  interface Windows {
    product: { calls: { pulldownRefresh: () => void } }
    productTagFilter: { extras: { searchTags?: string } }
    productDetails: { extras: { ffgcode: string } }
    /** `hqj_li` is false for a new product. With `fPchsUP` 1 it can be told what it is bought at. */
    product_add: { extras: { hqj_li: boolean; fPchsUP?: unknown; datacodeA?: ProductMaster } }
  }
}

export default {
  product: () => import('./ProductCatalogue.vue'),
  productTagFilter: () => import('./groupFilter'),
  productDetails: () => import('./productDetail'),
  product_add: () => import('./productForm'),
} satisfies WindowRegister
