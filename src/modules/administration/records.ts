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
