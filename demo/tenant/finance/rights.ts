import type { Rights } from '../../business/rights.ts'

export const rights: Rights = {
  // 工厂其他应付
  M05I04: ['FrmMDIMain', 'manager', 'accountant'],
  M05I04I04: ['frmPchsOtherNeedPay', 'manager', 'accountant'],
  M05I04I07: ['frmPchsOtherNeedPay', 'manager', 'accountant'],
  M05I04I08: ['frmPchsOtherNeedPay', 'manager', 'accountant'],
  // 财务收入单
  M06I01: ['FrmMDIMain', 'manager', 'accountant'],
  M06I01I04: ['frmInPayBill', 'manager', 'accountant'],
  M06I01I07: ['frmInPayBill', 'manager', 'accountant'],
  // 财务支出单
  M06I02: ['FrmMDIMain', 'manager', 'accountant'],
  M06I02I01: ['frmFeiPaybill', 'manager', 'accountant'],
  M06I02I02: ['frmFeiPaybill', 'manager', 'accountant'],
  M06I02I04: ['frmFeiPaybill', 'manager', 'accountant'],
  M06I02I05: ['frmFeiPaybill', 'manager', 'accountant'],
  M06I02I07: ['frmFeiPaybill', 'manager', 'accountant'],
  M06I02I08: ['frmFeiPaybill', 'manager', 'accountant'],
  M06I02I09: ['frmFeiPaybill', 'manager', 'accountant'],
  // 内部转账单
  M06I08: ['FrmMDIMain', 'manager', 'accountant'],
  M06I08I04: ['frmTransBill', 'manager', 'accountant'],
  M06I08I07: ['frmTransBill', 'manager', 'accountant'],
  // 商场对账单
  M06I10: ['FrmMDIMain', 'manager', 'accountant'],
  M06I10I04: ['frmMarketPayBill', 'manager', 'accountant'],
  M06I10I05: ['frmMarketPayBill', 'manager', 'accountant'],
  M06I10I07: ['frmMarketPayBill', 'manager', 'accountant'],
  // 财务合同单
  M06I13: ['FrmMDIMain', 'manager', 'accountant'],
  M06I13I04: ['frmFinancialContract', 'manager', 'accountant'],
  M06I13I07: ['frmFinancialContract', 'manager', 'accountant'],
  // 财务预付单
  M06I17: ['FrmMDIMain', 'manager', 'accountant'],
  M06I17I04: ['frmPrePayForPayout', 'manager', 'accountant'],
  M06I17I05: ['frmPrePayForPayout', 'manager', 'accountant'],
  M06I17I07: ['frmPrePayForPayout', 'manager', 'accountant'],
  M06I17I08: ['frmPrePayForPayout', 'manager', 'accountant'],
  // 财务记账单
  M06I19: ['FrmMDIMain', 'manager', 'accountant'],
  M06I19I02: ['frmFinancialAccountsheet', 'manager', 'accountant'],
  M06I19I04: ['frmFinancialAccountsheet', 'manager', 'accountant'],
  M06I19I05: ['frmFinancialAccountsheet', 'manager', 'accountant'],
  M06I19I07: ['frmFinancialAccountsheet', 'manager', 'accountant'],
}
