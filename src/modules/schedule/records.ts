/** An appointment with a customer, as the tenant's server tells it. */
export interface ScheduleItem {
  Id: number | string
  Name: string
  Place: string | null
  Phone: string
  /** What it is about. */
  Title: string
  BeginTime: string
  EndTime: string
  RemindTime: string
  Remarks: string | null
}
