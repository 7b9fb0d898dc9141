export interface ScheduleItem {
  Id: number
  Name: string
  Phone: string
  BeginTime: string
  EndTime: string
  Title: string
}

/** How far the store and the person are with their targets: amounts in ten thousand, the rest in percent. */
export interface TargetProgress {
  fshowBranchPlan: number
  fbranchamount: number
  fbranchamountyear: number
  fbranchMothPlan: number
  fbranchMothbili: number
  fbranchYearPlan: number
  fbranchYearBili: number
  fsaleamount: number
  fsalerankingNum: number | string | null
  fsaleMothPlan: number
  fsaleMothbili: number
  fsaleYearPlan: number
  fsaleYearBili: number
}

export interface Seller {
  HeadPortrait: string
  StaffName: string
  TotalAmountSum: number
}

export interface Ranking {
  list1: Seller[] | null
  list2: Seller[] | null
  list3: Seller[] | null
}

export interface Waiting {
  fthisWeek: number
  fnextWeek: number
  fthismonth: number
}
