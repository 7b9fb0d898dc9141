import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    /** An earlier page of the sums. */
    BusinessSales: object
    BusinessSalesStatistics: object
    Customer_ranking: object
    /** With the days of the home tab's period, unless it begins with the last thirty. */
    PerformanceRanking: { extras: { hqj_li?: boolean; DTimeS?: string; DTimeE?: string } }
    PersonalPerformance: object
    Product_ranking: object
    /** The visitors of stores; it begins with a small L. */
    lncoming: object
    /** With the selection of stores that the staff is asked for. */
    lncoming_details: { extras: { comcode?: string } }
    MonthlyReport: object
    saletotalreport: object
    WeeklyReport: object
    StoreRanking: object
    StoreRanking1: object
    target: { extras: { UserID: string; UserComCode: string } }
    target_stores: { extras: { UserID: string; UserComCode: string } }
    SalesProgress: object
  }
}

export default {
  BusinessSales: () => import('./earlier/SalesSummary.vue'),
  BusinessSalesStatistics: () => import('./SalesSummary.vue'),
  Customer_ranking: () => import('./customerRanking'),
  PerformanceRanking: () => import('./salesLeaderboard'),
  PersonalPerformance: () => import('./PersonalPerformance.vue'),
  Product_ranking: () => import('./productRanking'),
  lncoming: () => import('./StoreVisitors.vue'),
  WeeklyReport: () => import('./WeeklyReport.vue'),
  lncoming_details: () => import('./earlier/PersonalVisitors.vue'),
  MonthlyReport: () => import('./earlier/MonthlyBusiness.vue'),
  saletotalreport: () => import('./StoreBusiness.vue'),
  SalesProgress: () => import('./TargetRanking.vue'),
  StoreRanking: () => import('./storeLeaderboard'),
  StoreRanking1: () => import('./earlier/SharedRanking.vue'),
  target: () => import('./earlier/Targets.vue'),
  target_stores: () => import('./earlier/StoreTargets.vue'),
} satisfies WindowRegister
