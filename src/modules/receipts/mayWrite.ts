import type { RightStep } from '@/kit/action/action'

/** Asked before a payment is written, and before it is changed. */
export const mayWrite: RightStep = {
  right: 'M06I06I01',
  form: 'frmPaybill',
  refused: '您没有客户收款单的添加权限',
}
