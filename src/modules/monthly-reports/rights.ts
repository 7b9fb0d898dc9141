import type { RightStep } from '@/kit/action/action'

const right = (id: string, refused: string): RightStep => ({
  right: id,
  form: 'frmKPMonth',
  method: 'POST',
  refused,
  lost: '网络异常',
})

export const mayWrite = right('M04I48I02', '没有[修改月报]权限,请联系管理员')
export const mayDelete = right('M04I48I03', '没有[删除月报]权限,请联系管理员')
