import type { Action } from '@/kit/action/action'

/** A bill that is decided on, with what the person says about it. */
export interface Decided {
  billno: string
  remark: string
}

export type Decision = 'approve' | 'reject' | 'undo'

const decision = (right: string, refused: string, what: string, path: string): Action<Decided> => [
  { guard: 1000 },
  { right, form: 'frmsuperiorapply', refused },
  { title: '审核说明', prompt: '请输入审核说明：', into: 'remark' },
  { title: `${what}审批单`, confirm: `确定${what}审批单？` },
  { send: ({ billno, remark }) => ({ path, fields: { strbillno: billno, strAppremark: remark } }) },
]

const mayNotApprove = '没有[审核审批单]权限,请联系管理员'

export const decisions: Record<Decision, Action<Decided>> = {
  approve: decision('M11I0104', mayNotApprove, '审核', '/superior/ApproveLocksuperiorbill'),
  reject: decision('M11I0104', mayNotApprove, '驳回', '/superior/RejectLocksuperiorbill'),
  undo: decision('M11I0105', '没有[反审审批单]权限,请联系管理员', '反审', '/superior/UnApproveLocksuperiorbill'),
}
