import { isOff, isTrue } from '@/kit/values'

/** A computer's application for access to the business's system. */
export interface ComputerAccess {
  billNO: string
  ApplyUser: string
  fstate: '申请中' | '已生效' | '已拒绝' | '已失效'
  ComName: string | null
  /** Who is to work on it. */
  userName: string | null
  /** Who decided, and when. */
  Auser: string | null
  ApproveDate: string | null
  CreateTime: string
  /** The address of its network adapter, which it is known by. */
  Mac: string
}

/** What the list tells of somebody. */
export interface StaffRow {
  /** The staff id, by which the record is known. */
  JobNum: string
  staffName: string
  StaffTel: string | null
  comname: string | null
  WorkTime: string | null
  /** Not every server tells it. */
  job?: string | null
}

/** The staff record, as the business keeps it. */
export interface StaffRecord extends Required<StaffRow> {
  sex: string | null
  brithday: string | null
  IDcard: string | null
  IdAddress: string | null
  StaffQQ: string | null
  /** A short number within the business. */
  StaffShort: string | null
  /** Whom to call in an emergency. */
  LinkName: string | null
  LinkTel: string | null
  LeaveTime: string | null
  /** Whether somebody has left. */
  WorkStatus: boolean
  adress: string | null
  /** The blood group. */
  Xue: string | null
  /** Three favourite animals. */
  ThreeLike: string | null
  comcode: string | null
  StoreCode: string | null
  StoreName: string | null
  CNStartTime: string | null
  CNEndTime: string | null
  fSinCode: string | null
  /** What another system calls them. */
  InterfaceJobnum: string | null
  remark: string | null
  fProfile?: string | null
  /** 0: the reader may not see identity papers and social insurance. */
  bshowID?: number | null
}

export const hasLeft = ({ WorkStatus }: Pick<StaffRecord, 'WorkStatus'>) => isTrue(WorkStatus)
export const showsPapers = ({ bshowID }: Pick<StaffRecord, 'bshowID'>) => !isOff(bshowID)
