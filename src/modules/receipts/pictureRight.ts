import { toast } from '@/host/toast'
import type { Action } from '@/kit/action/action'
import { isTrue } from '@/kit/values'
import { sayWhy } from '@/server/request'
import { checkRight } from '@/server/rights'
import type { Receipt } from './records'

/** Whoever may add pictures to orders may do so here, even once a receipt is locked; others only until then. */
async function mayAdd(isLocked: boolean): Promise<boolean> {
  const ofOrders = await checkRight('M04I00I43', 'frmOrder')
  const answer = ofOrders === 'refused' && !isLocked ? await checkRight('M06I06I02', 'frmPaybill') : ofOrders
  if (answer === 'granted') return true
  if (answer !== 'refused') sayWhy(answer)
  else toast(isLocked ? '收款单已经锁定不能上传图片！' : '没有[上传收款图片]的权限,请联系管理员')
  return false
}

export const mayAddPicture: Action<{ master: Receipt }> = [
  { stop: ({ master }) => isTrue(master.facc) && '收款单已经财务核准不能上传图片！' },
  { guard: 1000 },
  { does: ({ master }, here) => here.awaits(mayAdd(isTrue(master.ifApprove))) },
]
