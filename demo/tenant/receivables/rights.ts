/*
 * Lists the roles that hold each right on other receivables and on advances, after the name of the
 * form concerned.
 */
import type { Rights } from '../../business/rights.ts'

/**
 * Sales is missing from M04I04I04 and M04I04I07 alone.
 */
export const rights: Rights = {
  // 客户其他应收
  M04I04: ['FrmMDIMain', 'manager', 'sales', 'accountant'],
  M04I04I01: ['frmOtherPayBill', 'manager', 'sales', 'accountant'],
  M04I04I04: ['frmOtherPayBill', 'manager', 'accountant'],
  M04I04I07: ['frmOtherPayBill', 'manager', 'accountant'],
  M04I04I08: ['frmOtherPayBill', 'manager', 'sales', 'accountant'],
  // 预收款冲账
  M04I08: ['FrmMDIMain', 'manager', 'sales', 'accountant'],
  M04I0802: ['frmPrePayForOrder', 'manager', 'sales', 'accountant'],
}
