import type { Rights } from '../../business/rights.ts'

export const rights: Rights = {
  // 产品资料
  M03I02: ['FrmMDIMain', 'manager', 'sales', 'warehouse'],
  M03I02I01: ['FrmProduct', 'manager'],
  M03I02I02: ['FrmProduct', 'manager'],
  // 库存查询
  M05I09: ['FrmMDIMain', 'manager', 'sales', 'warehouse'],
  M05I09I09: ['*', 'manager', 'warehouse'],
  // 摆场申请
  M10I06: ['FrmMDIMain', 'manager', 'sales', 'accountant'],
  M10I0601: ['frmBranchShow', 'manager', 'sales'],
  M10I0602: ['frmBranchShow', 'manager', 'sales'],
  M10I0605: ['frmBranchShow', 'manager'],
  M10I0606: ['frmBranchShow', 'manager'],
  M10I0607: ['frmBranchShow', 'manager', 'accountant'],
  M10I0611: ['frmBranchShow', 'manager', 'sales'],
}
