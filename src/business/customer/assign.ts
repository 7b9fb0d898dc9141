import type { AppWindow } from '@/host/windows'
import type { Action, RightStep } from '@/kit/action/action'
import { pickInto } from '@/kit/form/pickInto'
import { staffOf } from '../lookup/organisation'

export const mayAssign: RightStep = {
  right: 'M02I3501',
  form: 'frmPreCustomerPublic',
  refused: '没有[分配公海客户]权限,请联系管理员',
}

/** Customers of the pool, as the request names them, and who is to work on them. */
export interface Assignment {
  fPreCode: string
  strJobNum: string
  /** The name of that person. */
  name: string
}

const staff = { ...staffOf(''), lost: '网络异常！ 异常代码GetJobNumList' }
async function chooseWho(assignment: Assignment, here: AppWindow) {
  const chosen = await pickInto(here, staff, ({ JobNum, StaffName }) => ({ strJobNum: JobNum, name: StaffName }))
  Object.assign(assignment, chosen)
  return !!chosen
}

/** Hands customers of the pool to a salesperson. */
export const assign: Action<Assignment> = [
  { does: chooseWho },
  // One tap has chosen them, and nothing here takes a customer back from the wrong one.
  { title: '泽瑞提醒您', confirm: ({ name }) => `确认当前分配？\n分配给：${name}` },
  { guard: 'untilReply' },
  {
    send: ({ fPreCode, strJobNum }) => ({
      path: '/PreCustomer/MovePublicCustToJobNum',
      fields: { fPreCode, strJobNum },
    }),
    lost: '网络异常！ 异常代码MovePublicCustToJobNum',
  },
]
