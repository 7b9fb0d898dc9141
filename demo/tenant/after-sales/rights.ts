/*
 * Grants each after-sales code to roles: the first element of an entry names a form, and the role
 * names follow it.
 */
import type { Rights } from '../../business/rights.ts'

/**
 * Manager is in each entry. Under 售后处理, sales holds only M02I21 and M02I21I02, so the other codes
 * there stay with the manager.
 */
export const rights: Rights = {
  // 回访记录
  M02I13: ['FrmMDIMain', 'manager', 'accountant'],
  M02I13I04: ['frmSendRevisit', 'manager', 'accountant'],
  M02I13I05: ['frmSendRevisit', 'manager', 'accountant'],
  M02I13I07: ['frmSendRevisit', 'manager', 'accountant'],
  // 服务记录
  M02I14: ['FrmMDIMain', 'manager', 'sales'],
  M02I14I01: ['FrmCustService', 'manager', 'sales'],
  M02I14I05: ['FrmCustService', 'manager', 'sales'],
  M02I14I07: ['FrmCustService', 'manager', 'sales'],
  M02I14I08: ['FrmCustService', 'manager', 'sales'],
  // 售后处理
  M02I21: ['FrmMDIMain', 'manager', 'sales'],
  M02I21I02: ['frmSaleService', 'manager', 'sales'],
  M02I21I04: ['frmSaleService', 'manager'],
  M02I21I05: ['frmSaleService', 'manager'],
  M02I21I08: ['frmSaleService', 'manager'],
  M02I21I09: ['frmSaleService', 'manager'],
  M02I21I11: ['frmSaleService', 'manager'],
}
