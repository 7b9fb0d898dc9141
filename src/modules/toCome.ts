/** Windows that others open already and that are still to be built. Whoever builds one deletes its line here. */
declare module '@/host/windows' {
  interface OtherWindows {
    ActivityManagement: unknown
    BusinessSalesStatistics: unknown
    CashDelivery: unknown
    CodeScanning: unknown
    Customer_ranking: unknown
    DeliveryConfirmation: unknown
    Displacement: unknown
    Employee: unknown
    LnventoryRetention: unknown
    MacSettings: unknown
    PerformanceRanking: unknown
    PersonalPerformance: unknown
    PointsManagement: unknown
    PrintCode_detail: unknown
    Product_ranking: unknown
    ScanCodeAndCheck: unknown
    ScanningTransfer: unknown
    ScanningWarehousing: unknown
    ShopPatrolManagement: unknown
    StoTransallstoreYM: unknown
    StoreRanking: unknown
    UserRights: unknown
    WeeklyReport: unknown
    ZWInsiderCRM: unknown
    lncoming: unknown
    transferringOrder: unknown
  }
}

export {}
