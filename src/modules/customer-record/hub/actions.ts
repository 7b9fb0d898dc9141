import { type CustomerCallee, callCustomer, messageCustomer } from '@/business/contact'
import type { CustomerRecord } from '@/business/customer/records'
import type { Opening } from '@/host/windows'
import type { Action, RightStep } from '@/kit/action/action'
import { currentUser } from '@/server/session'
import { codesOf, followUpCodes, type Hub } from './hub'

const lost = '网络异常！'
export const opens = (opening: (hub: Hub) => Opening): Action<Hub> => [{ guard: 1000 }, { open: opening }]
const chosen = ({ datacode, custtype }: Hub) => ({ custcode: datacode, custType: custtype })

const isOwn = (record?: CustomerRecord) => record?.JobNum?.toLowerCase() === currentUser()?.UserID.toLowerCase()

/** Customers are changed only by the one who looks after them, who may be another by now than the page says. */
const onlyOwn = (refusal: string): Action<Hub> => [
  {
    ask: (hub) =>
      isOwn(hub.record) ? undefined : { path: '/precustomer/getdetailbycustcode', method: 'GET', fields: chosen(hub) },
  },
  {
    stop: ({ record }, found) => !isOwn(record) && !isOwn((found as CustomerRecord[] | null)?.[0]) && refusal,
    frees: true,
  },
]

export const edit = (
  form: 'customer_add' | 'customer_details_nav' | 'designer_add',
  right: RightStep,
  refusesOthers?: string,
): Action<Hub> => [
  ...(refusesOthers ? onlyOwn(refusesOthers) : []),
  { guard: 1000 },
  { lost, ...right },
  { open: (hub) => [form, chosen(hub)] },
]

export const mayEdit: RightStep = {
  right: 'M02I12I02',
  form: 'frmPreCustomer',
  refused: '没有修改客户权限,请联系管理员',
}
export const editOpportunity = edit('customer_add', mayEdit, '这个意向客户不是您登记的，不能修改!')
export const editOldCustomer = edit(
  'customer_details_nav',
  { right: 'M02I02I02', form: 'FrmCustData', refused: '没有修改客户权限,请联系管理员' },
  '这个老客户不是您登记的，不能修改!',
)
export const editDesigner = edit('designer_add', {
  right: 'M02I05I02',
  form: 'frmCustSJS',
  refused: '没有修改设计师权限,请联系管理员',
})

export const lose: Action<Hub> = [
  { guard: 1000 },
  { right: 'M02I12I02', form: 'frmPreCustomer', refused: '没有流失客户权限,请联系管理员', lost },
  { open: (hub) => ['customer_lose', { ...chosen(hub), CustStateType: hub.isLost ? 'loss' : undefined }] },
]

const noAdvances = '没有[添加预收款的]权限,请联系管理员'
export const takeAdvance: Action<Hub> = [
  { guard: 1000 },
  { right: 'M04I00I10', form: 'FrmOrder', refused: noAdvances, lost },
  { open: ({ record }) => ['Advance_collection', { strComCode: record.Comcode ?? '', productInfo: record }] },
]

export const addReception = opens((hub) => ['record_add', codesOf(hub)])
export const addFollowUp = opens((hub) => ['track_add', followUpCodes(hub)])
export const addMeasurement = opens((hub) => ['visit_add', codesOf(hub)])

export const startOrder = opens(({ record }) => [
  'order_create_mui1',
  {
    userInfo: {
      CustName: record.CustName,
      CustMob: record.CustMob,
      StaffName: record.StaffName,
      FXQ: record.CustAddress,
      UserID: record.CustCode,
    },
  },
])
export const addService = opens(({ found }) => ['ServiceRecord_add', { userInfo: found, hqj_liorder: false }])
export const addAfterSales = opens(({ found }) => ['AfterSales_add', { userInfo: found, hqj_liorder: false }])
export const addReturnVisit = opens(({ found }) => ['ReturnVisit_add', { userInfo: found, hqj_liorder: false }])

/** Calls and messages are kept like follow-ups. */
const calleeAt =
  (number: 'CustMob' | 'CustTel') =>
  (hub: Hub): CustomerCallee => ({
    name: hub.record.CustName,
    mobile: hub.record[number] ?? '',
    staff: hub.record.CUser ?? '',
    ...followUpCodes(hub),
  })
export const callMobile = callCustomer(calleeAt('CustMob'))
export const callOther = callCustomer(calleeAt('CustTel'))
export const writeMessage = messageCustomer(calleeAt('CustMob'))
