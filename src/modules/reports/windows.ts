import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    BusinessSalesStatistics: object
    Customer_ranking: object
    PersonalPerformance: object
    Product_ranking: object
    saletotalreport: object
    SalesProgress: object
  }
}

export default {
  BusinessSalesStatistics: () => import('./SalesSummary.vue'),
  Customer_ranking: () => import('./customerRanking'),
  PersonalPerformance: () => import('./PersonalPerformance.vue'),
  Product_ranking: () => import('./productRanking'),
  saletotalreport: () => import('./StoreBusiness.vue'),
  SalesProgress: () => import('./TargetRanking.vue'),
} satisfies WindowRegister
