import type { Action } from '@/kit/action/action'

export const addOpportunity: Action<unknown> = [
  { guard: 1000 },
  {
    right: 'M02I12I01',
    form: 'frmPreCustomer',
    refused: '没有添加客户权限,请联系管理员',
    lost: '网络异常！',
  },
  { open: () => ['customer_add', { datatype: 0 }] },
]
