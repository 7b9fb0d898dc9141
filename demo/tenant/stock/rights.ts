/*
 * This is a plain table without logic: it maps the code of a page, or of something done on that
 * page, to a form name followed by the roles that have the right. A page's own entry starts with
 * `FrmMDIMain`, while the entries under it start with the name of their own form. The longer codes
 * extend the code of their page, as `M05I02I01` extends `M05I02`, and under `M02I09` just two
 * digits are added.
 */
import type { Rights } from '../../business/rights.ts'

/**
 * The place in the list matters: the form comes first and the roles after it. Each role of a
 * longer code also stands on its page's entry, so a role added below has to be added to the page
 * too. For example, `driver` has `M04I05I16` and therefore `M04I05` as well. Managers aren't
 * included by default: `M05I10` and `M05I10I04` name the accountant alone. The spelling of forms
 * varies, as in `FrmSendPlan` and `frmSendOut`, and has to be kept as it is, since strings are
 * compared by case. TypeScript rejects a code that is written twice.
 */
export const rights: Rights = {
  // 客户配送计划
  M02I09: ['FrmMDIMain', 'manager', 'warehouse'],
  M02I0901: ['FrmSendPlan', 'manager', 'warehouse'],
  M02I0902: ['FrmSendPlan', 'manager', 'warehouse'],
  M02I0903: ['FrmSendPlan', 'manager', 'warehouse'],
  // 客户送货单
  M04I05: ['FrmMDIMain', 'manager', 'warehouse', 'accountant', 'driver'],
  M04I05I01: ['frmSendOut', 'manager', 'warehouse'],
  M04I05I04: ['frmSendOut', 'manager', 'warehouse'],
  M04I05I05: ['frmSendOut', 'manager', 'warehouse'],
  M04I05I15: ['frmSendOut', 'manager', 'accountant'],
  M04I05I16: ['frmSendOut', 'manager', 'warehouse', 'driver'],
  M04I05I22: ['frmSendOut', 'manager', 'warehouse'],
  // 客户退货单
  M04I06: ['FrmMDIMain', 'manager', 'warehouse', 'accountant'],
  M04I06I01: ['frmCustReturn', 'manager', 'warehouse'],
  M04I06I02: ['frmCustReturn', 'manager', 'warehouse'],
  M04I06I04: ['frmCustReturn', 'manager', 'warehouse'],
  M04I06I05: ['frmCustReturn', 'manager', 'warehouse'],
  M04I06I07: ['frmCustReturn', 'manager', 'accountant'],
  M04I06I12: ['frmCustReturn', 'manager'],
  M04I06I17: ['frmCustReturn', 'manager', 'warehouse'],
  // 工厂入库单
  M05I02: ['FrmMDIMain', 'manager', 'warehouse', 'accountant'],
  M05I02I01: ['frmSendIn', 'manager', 'warehouse'],
  M05I02I02: ['frmSendIn', 'manager', 'warehouse'],
  M05I02I04: ['frmSendIn', 'manager', 'warehouse'],
  M05I02I05: ['frmSendIn', 'manager', 'warehouse'],
  M05I02I10: ['frmSendIn', 'manager', 'accountant'],
  // 其他入库单
  M05I07: ['FrmMDIMain', 'manager', 'warehouse', 'accountant'],
  M05I07I02: ['frmStkInOther', 'manager', 'warehouse'],
  M05I07I04: ['frmStkInOther', 'manager', 'warehouse'],
  M05I07I05: ['frmStkInOther', 'manager', 'warehouse'],
  M05I07I08: ['frmStkInOther', 'manager', 'accountant'],
  // 其他出库单
  M05I08: ['FrmMDIMain', 'manager', 'warehouse', 'accountant'],
  M05I08I02: ['frmStkOutOther', 'manager', 'warehouse'],
  M05I08I04: ['frmStkOutOther', 'manager', 'warehouse'],
  M05I08I05: ['frmStkOutOther', 'manager', 'warehouse'],
  M05I08I08: ['frmStkOutOther', 'manager', 'accountant'],
  M05I08I10: ['frmStkOutOther', 'manager', 'warehouse'],
  M05I08I11: ['frmStkOutOther', 'manager', 'warehouse'],
  // 库存月结
  M05I10: ['FrmMDIMain', 'accountant'],
  M05I10I04: ['frmStkTrans', 'accountant'],
  // 产品收发
  M05I11: ['FrmMDIMain', 'manager', 'warehouse'],
  // 仓库调拨单
  M05I13: ['FrmMDIMain', 'manager', 'warehouse', 'accountant'],
  M05I13I01: ['FrmStkDBD', 'manager', 'warehouse'],
  M05I13I02: ['FrmStkDBD', 'manager', 'warehouse'],
  M05I13I04: ['FrmStkDBD', 'manager', 'warehouse'],
  M05I13I05: ['FrmStkDBD', 'manager', 'warehouse'],
  M05I13I09: ['FrmStkDBD', 'manager', 'warehouse'],
  M05I13I10: ['FrmStkDBD', 'manager', 'warehouse'],
  M05I13I11: ['FrmStkDBD', 'manager', 'warehouse'],
  M05I13I16: ['FrmStkDBD', 'manager', 'accountant'],
  // 仓库盘点表
  M05I14: ['FrmMDIMain', 'manager', 'warehouse'],
  M05I14I06: ['FrmCheckStore', 'manager', 'warehouse'],
  // 库存按客户留货
  M05I17: ['FrmMDIMain', 'manager', 'warehouse'],
  M05I17I01: ['frmInStoreSetCust', 'manager', 'warehouse'],
  M05I17I03: ['frmInStoreSetCust', 'manager', 'warehouse'],
  // 借货管理
  M05I20: ['FrmMDIMain', 'manager', 'warehouse', 'accountant'],
  M05I20I02: ['frmStkBorrow', 'manager', 'warehouse'],
  M05I20I04: ['frmStkBorrow', 'manager', 'warehouse'],
  M05I20I05: ['frmStkBorrow', 'manager', 'warehouse'],
  M05I20I08: ['frmStkBorrow', 'manager', 'warehouse'],
  M05I20I09: ['frmStkBorrow', 'manager', 'accountant'],
  // 还货管理
  M05I21: ['FrmMDIMain', 'manager', 'warehouse', 'accountant'],
  M05I21I02: ['frmStkLend', 'manager', 'warehouse'],
  M05I21I04: ['frmStkLend', 'manager', 'warehouse'],
  M05I21I08: ['frmStkLend', 'manager', 'warehouse'],
  M05I21I10: ['frmStkLend', 'manager', 'accountant'],
}
