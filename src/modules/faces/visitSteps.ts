import type { AppWindow } from '@/host/windows'
import type { Step } from '@/kit/action/action'
import type { StoreVisit } from './records'

/** Said beside a question whose yes closes a form: what stands there goes with it. */
export const losing = (form?: AppWindow) => (form?.hasUnsavedInput ? '，已填写的资料不会保存' : '')

const words = { yes: '是', no: '否' }

/** A visit that was somebody else's becomes a face of its own. */
export const splitting = (lost = '网络异常！异常代码 IDSplit'): Step<StoreVisit>[] => [
  { title: '确认此头像不是同一客户吗？', confirm: '是否区分该客户', ...words },
  {
    send: ({ fid, UserID }) => ({ path: '/precustomer/SetUserIDSplit', fields: { fid, UserID } }),
    lost,
  },
]
export const remove: Step<StoreVisit>[] = [
  { title: '确认要删除该客户进店记录吗？？', confirm: '是否删除该客户', ...words },
  {
    send: ({ fid, UserID }) => ({ path: '/precustomer/DelFaceAIUserID', fields: { fid, UserID } }),
    lost: '网络异常！异常代码 UserID',
  },
]
export const takePicture: Step<StoreVisit>[] = [
  { title: '确认更新该头像客户吗？', confirm: '是否更新此头像', ...words },
  {
    send: ({ fid, UserID }) => ({ path: '/precustomer/UpdateFaceAIUserID', fields: { fid, UserID } }),
    lost: '网络异常！异常代码 AIUserID',
  },
]
