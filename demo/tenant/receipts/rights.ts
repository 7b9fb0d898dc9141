/*
 * Lists, for each right of the customer receipts and the factory payments, a form name followed by
 * the roles that hold it.
 */
import type { Rights } from '../../business/rights.ts'

/**
 * The form name must stay first in each entry. Sales appears just in M06I06 and M06I06I01, and
 * M06I07I08 is the one entry without manager.
 */
export const rights: Rights = {
  // 客户收款单
  M06I06: ['FrmMDIMain', 'manager', 'sales', 'accountant'],
  M06I06I01: ['frmPaybill', 'manager', 'sales', 'accountant'],
  M06I06I02: ['frmPaybill', 'manager', 'accountant'],
  M06I06I03: ['frmPaybill', 'manager', 'accountant'],
  M06I06I04: ['frmPaybill', 'manager', 'accountant'],
  M06I06I05: ['frmPaybill', 'manager', 'accountant'],
  M06I06I11: ['frmPaybill', 'manager', 'accountant'],
  // 工厂付款单
  M06I07: ['FrmMDIMain', 'manager', 'accountant'],
  M06I07I01: ['frmPchsPayBill', 'manager', 'accountant'],
  M06I07I02: ['frmPchsPayBill', 'manager', 'accountant'],
  M06I07I04: ['frmPchsPayBill', 'manager', 'accountant'],
  M06I07I05: ['frmPchsPayBill', 'manager', 'accountant'],
  M06I07I08: ['frmPchsPayBill', 'accountant'],
  M06I07I09: ['frmPchsPayBill', 'manager', 'accountant'],
  M06I07I10: ['frmPchsPayBill', 'manager', 'accountant'],
}
