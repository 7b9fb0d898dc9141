/*
 * Maps the code of each right to a list that begins with the name of a form and goes on with the
 * roles that have the right. An area's own code stands under 'FrmMDIMain', and the longer codes
 * that begin with it carry the name of another form.
 */
import type { Rights } from '../../business/rights.ts'

/**
 * A role has to be named for each code separately: `M02I27I04` and `M02I27I08` name only
 * 'manager', while their area `M02I27` names 'sales' as well.
 */
export const rights: Rights = {
  // 老客户
  M02I02: ['FrmMDIMain', 'manager', 'sales'],
  M02I02I02: ['frmCustData', 'manager', 'sales'],
  // 设计师
  M02I05: ['FrmMDIMain', 'manager', 'sales'],
  M02I05I02: ['frmCustSJS', 'manager', 'sales'],
  // 销售机会
  M02I12: ['FrmMDIMain', 'manager', 'sales'],
  M02I12I01: ['frmPreCustomer', 'manager', 'sales'],
  M02I12I02: ['frmPreCustomer', 'manager', 'sales'],
  // 积分兑换
  M02I19: ['FrmMDIMain', 'manager', 'sales'],
  // 活动管理
  M02I27: ['FrmMDIMain', 'manager', 'sales'],
  M02I27I04: ['frmCustActivity', 'manager'],
  M02I27I08: ['frmCustActivity', 'manager'],
  // 产品分享
  M02I30: ['FrmMDIMain', 'manager', 'sales'],
  M02I3001: ['frmshareffg', 'manager', 'sales'],
  M02I3002: ['frmshareffg', 'manager', 'sales'],
  M02I3003: ['frmshareffg', 'manager', 'sales'],
  // 活动分享
  M02I31: ['FrmMDIMain', 'manager', 'sales'],
  M02I3101: ['frmshareActivities', 'manager', 'sales'],
  M02I3102: ['frmshareActivities', 'manager', 'sales'],
  M02I3103: ['frmshareActivities', 'manager', 'sales'],
  // 案例分享
  M02I32: ['FrmMDIMain', 'manager', 'sales'],
  M02I3201: ['frmshareExamples', 'manager', 'sales'],
  M02I3202: ['frmshareExamples', 'manager', 'sales'],
  M02I3203: ['frmshareExamples', 'manager', 'sales'],
  // 客户公海
  M02I35: ['FrmMDIMain', 'manager', 'sales'],
  M02I3501: ['frmPreCustomerPublic', 'manager', 'sales'],
}
