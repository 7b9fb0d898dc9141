/** Windows that others open already and that are still to be built. Whoever builds one deletes its line here. */
declare module '@/host/windows' {
  interface OtherWindows {
    ActivityManagement: unknown
    BusinessSalesStatistics: unknown
    Customer_ranking: unknown
    Employee: unknown
    MacSettings: unknown
    PerformanceRanking: unknown
    PersonalPerformance: unknown
    PointsManagement: unknown
    PrintCode_detail: unknown
    Product_ranking: unknown
    ShopPatrolManagement: unknown
    StoreRanking: unknown
    UserRights: unknown
    WeeklyReport: unknown
    ZWInsiderCRM: unknown
    lncoming: unknown
  }
}

export {}
