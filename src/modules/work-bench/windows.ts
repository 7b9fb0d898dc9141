import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    work: object
  }
  /** What the tiles open. */
  interface OtherWindows {
    ActivityManagement: unknown
    ActivitySharing: unknown
    Add_Monthly: unknown
    AfterSales: unknown
    Authorization: unknown
    BusinessSalesStatistics: unknown
    CaseSharing: unknown
    customer_predeallosslist: unknown
    customer_prefromlist: unknown
    customer_preJDTimeList: unknown
    customer_pretotallist: unknown
    Customer_ranking: unknown
    CustomerPayable: unknown
    customerReturnNote: unknown
    daily: unknown
    DeliveryReceipt: unknown
    Displacement: unknown
    DisplayApplication: unknown
    Employee: unknown
    FactoryPayment: unknown
    GetStoSendPlanList: unknown
    HighSeasCustomers: unknown
    inventory: unknown
    lncoming: unknown
    LnventoryRetention: unknown
    LoanManagement: unknown
    MacSettings: unknown
    miscellaneous: unknown
    order: unknown
    order_create_mui: unknown
    OrderChange: unknown
    otherstorage: unknown
    PchsOrder: unknown
    PerformanceRanking: unknown
    PersonalPerformance: unknown
    PointsManagement: unknown
    PrePayForOrder: unknown
    product: unknown
    Product_ranking: unknown
    ProductReceipt: unknown
    Purchase: unknown
    PurchaseChangeOrder: unknown
    questions: unknown
    receipt: unknown
    ReturnManagement: unknown
    ReturnVisit: unknown
    saletotalreport: unknown
    ScanCodeAndCheck: unknown
    ScanningDelivery: unknown
    ScanningTransfer: unknown
    ScanningWarehousing: unknown
    ServiceRecord: unknown
    share_case: unknown
    ShopPatrolManagement: unknown
    StoreRanking: unknown
    StoTransallstoreYM: unknown
    superiorbill: unknown
    transferringOrder: unknown
    UserRights: unknown
    Warehouse: unknown
    warehouseentryOrder: unknown
    warehouseSendOuttryOrder: unknown
    WeeklyReport: unknown
    ZWInsiderCRM: unknown
  }
}

export default {
  work: () => import('./WorkBench.vue'),
} satisfies WindowRegister
