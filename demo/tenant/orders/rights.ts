/*
 * Data only: each right's code leads to a list that starts with a form and goes on with the roles
 * that hold the right. The form has to stay first, as nothing but its position tells it from a
 * role.
 */
import type { Rights } from '../../business/rights.ts'

/**
 * Roles stand one by one: what sales may do is not implied for accountant, or the other way round.
 */
export const rights: Rights = {
  // 客户订单
  M04I00: ['FrmMDIMain', 'manager', 'sales', 'accountant'],
  M04I00I01: ['FrmOrder', 'manager', 'sales'],
  M04I00I02: ['FrmOrder', 'manager', 'sales'],
  M04I00I04: ['FrmOrder', 'manager', 'sales'],
  M04I00I07: ['FrmOrder', 'manager'],
  M04I00I08: ['FrmOrder', 'manager'],
  M04I00I10: ['FrmOrder', 'manager', 'sales'],
  M04I00I11: ['FrmOrder', 'manager', 'accountant'],
  M04I00I19: ['FrmOrder', 'manager', 'accountant'],
  M04I00I33: ['FrmOrder', 'manager', 'sales'],
  M04I00I43: ['FrmOrder', 'manager', 'sales'],
  M04I00I44: ['FrmOrder', 'manager', 'sales'],
  M04I00I58: ['FrmOrder', 'manager', 'sales'],
  // 客户订单变更
  M04I29: ['FrmMDIMain', 'manager', 'sales'],
  M04I2901: ['frmOrderUpdate', 'manager', 'sales'],
  M04I2902: ['frmOrderUpdate', 'manager', 'sales', 'accountant'],
  M04I2904: ['frmOrderUpdate', 'manager'],
  M04I2907: ['frmOrderUpdate', 'manager'],
  M04I2908: ['frmOrderUpdate', 'manager', 'sales'],
  M04I2912: ['frmOrderUpdate', 'manager', 'sales'],
}
