import { textOf } from '@/kit/values'

export interface LeaveRequest {
  Id: number | string
  /** The staff id of whoever asks. */
  Creater: string
  LeaveType: string
  /** -1 refused, 0 waits, 1 granted. */
  Status: number
  BranchCode: string | null
  BeginTime: string
  EndTime: string
  /** In hours. */
  TimeLength: number | null
  Cause: string | null
  Auditor: string | null
  Opinion: string | null
  CreationDate: string
}

/** How a request stands, by its status. */
export const states = [
  { status: '0', word: '待审核', look: 'blue' },
  { status: '1', word: '已通过', look: 'green' },
  { status: '-1', word: '不通过', look: 'amber' },
] as const
export const stands = ({ Status }: LeaveRequest, status: string) => textOf(Status) === status

/** The kinds of leave by their codes. */
export const leaveTypes = ['事假', '调休', '病假', '年假', '婚假', '产假', '陪产假', '丧假']
export const typeName = ({ LeaveType }: LeaveRequest) => leaveTypes[Number(LeaveType)] ?? ''
