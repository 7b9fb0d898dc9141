import type { AppWindow } from '@/host/windows'
import type { Action, RightStep } from '@/kit/action/action'
import { pickInto } from '@/kit/form/pickInto'
import { joined } from '@/kit/values'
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
  /** That person's name and store. */
  who: string
}

const staff = { ...staffOf(''), lost: '网络异常！ 异常代码GetJobNumList' }
async function chooseWho(assignment: Assignment, here: AppWindow) {
  const chosen = await pickInto(here, staff, ({ JobNum, StaffName, comName }) => ({
    strJobNum: JobNum,
    who: joined`${StaffName}（${comName}）`,
  }))
  Object.assign(assignment, chosen)
  return !!chosen
}

/** Hands customers of the pool to a salesperson. */
export const assign: Action<Assignment> = [
  { does: chooseWho },
  // One tap has chosen them, and nothing here takes a customer back from the wrong one.
  { title: '泽瑞提醒您', confirm: ({ who }) => `确认当前分配？\n分配给：${who}` },
  { guard: 'untilReply' },
  {
    send: ({ fPreCode, strJobNum }) => ({
      path: '/PreCustomer/MovePublicCustToJobNum',
      fields: { fPreCode, strJobNum },
    }),
    lost: '网络异常！ 异常代码MovePublicCustToJobNum',
  },
]
