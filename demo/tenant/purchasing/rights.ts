/*
 * Lists which roles may do what in purchasing, as plain data keyed by codes. Each entry begins
 * with the name of a form, and the roles follow it.
 */
import type { Rights } from '../../business/rights.ts'

/**
 * Position matters: the first text is a form and not a role. The manager is in every entry, and
 * sales only in M10I03.
 */
export const rights: Rights = {
  // 工厂退货单
  M05I03: ['FrmMDIMain', 'manager', 'warehouse', 'accountant'],
  M05I03I02: ['frmPchsReturn', 'manager', 'warehouse'],
  M05I03I04: ['frmPchsReturn', 'manager', 'warehouse'],
  M05I03I05: ['frmPchsReturn', 'manager', 'warehouse'],
  M05I03I08: ['frmPchsReturn', 'manager', 'accountant'],
  M05I03I11: ['frmPchsReturn', 'manager', 'warehouse'],
  // 工厂订货单
  M10I01: ['FrmMDIMain', 'manager', 'warehouse', 'accountant'],
  M10I01I01: ['frmPchsOrder', 'manager', 'warehouse'],
  M10I01I02: ['frmPchsOrder', 'manager', 'warehouse'],
  M10I01I04: ['frmPchsOrder', 'manager', 'warehouse'],
  M10I01I05: ['frmPchsOrder', 'manager', 'warehouse'],
  M10I01I11: ['frmPchsOrder', 'manager', 'accountant'],
  M10I01I16: ['frmPchsOrder', 'manager'],
  // 进销存查询
  M10I03: ['FrmMDIMain', 'manager', 'sales', 'warehouse', 'accountant'],
  // 订货变更
  M10I08: ['FrmMDIMain', 'manager', 'warehouse', 'accountant'],
}
