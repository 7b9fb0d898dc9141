export interface ScheduleItem {
  Id: number
  Name: string
  Phone: string
  BeginTime: string
  EndTime: string
  Title: string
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
