import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    work: object
    ActivityManagement: object
    ActivitySharing: object
    Add_Monthly: object
    AfterSales: object
    Authorization: object
    BusinessSalesStatistics: object
    CaseSharing: object
    customer_predeallosslist: object
    customer_prefromlist: object
    customer_preJDTimeList: object
    customer_pretotallist: object
    Customer_ranking: object
    CustomerPayable: object
    customerReturnNote: object
    daily: object
    DeliveryReceipt: object
    Displacement: object
    DisplayApplication: object
    Employee: object
    FactoryPayment: object
    GetStoSendPlanList: object
    HighSeasCustomers: object
    inventory: object
    lncoming: object
    LnventoryRetention: object
    LoanManagement: object
    MacSettings: object
    miscellaneous: object
    order: { extras: { sWhereFilter?: string; hqj_li?: number } }
    order_create_mui: object
    OrderChange: object
    otherstorage: object
    PchsOrder: object
    PerformanceRanking: { extras: { hqj_li?: boolean; DTimeS?: string; DTimeE?: string } }
    PersonalPerformance: object
    PointsManagement: object
    PrePayForOrder: object
    product: object
    Product_ranking: object
    ProductReceipt: object
    Purchase: object
    PurchaseChangeOrder: object
    questions: object
    receipt: object
    ReturnManagement: object
    ReturnVisit: object
    saletotalreport: object
    ScanCodeAndCheck: object
    ScanningDelivery: object
    ScanningTransfer: object
    ScanningWarehousing: object
    ServiceRecord: object
    share_case: object
    ShopPatrolManagement: object
    StoreRanking: object
    StoTransallstoreYM: object
    superiorbill: object
    transferringOrder: object
    UserRights: object
    Warehouse: object
    warehouseentryOrder: object
    warehouseSendOuttryOrder: object
    WeeklyReport: object
    ZWInsiderCRM: object
  }
}

export default {
  work: () => import('./WorkBench.vue'),
} satisfies WindowRegister
