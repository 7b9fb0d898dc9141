/** Windows that others open already and that are still to be built. Whoever builds one deletes its line here. */
declare module '@/host/windows' {
  interface OtherWindows {
    ActivityManagement: unknown
    PerformanceRanking: unknown
    PointsManagement: unknown
    PrintCode_detail: unknown
    StoreRanking: unknown
    UserRights: unknown
    WeeklyReport: unknown
    ZWInsiderCRM: unknown
    lncoming: unknown
  }
}

export {}
