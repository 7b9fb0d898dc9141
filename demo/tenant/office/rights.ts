/*
 * Holds a plain table of rights by code. Each entry begins with a word such as 'FrmMDIMain' or
 * '*', and the staff roles that have the right follow it.
 */
import type { Rights } from '../../business/rights.ts'

/**
 * The first word of an entry is not a role, so roles go after it. Where a code extends another one
 * here, its roles are among those of the shorter code: M11I0104 names two of the four in M11I01.
 * Keep that when changing either.
 */
export const rights: Rights = {
  // 门店日报
  M04I023: ['FrmMDIMain', 'manager', 'sales'],
  M04I023I01: ['*', 'manager', 'sales'],
  M04I023I02: ['*', 'manager', 'sales'],
  // 周报分析
  M04I0243: ['FrmMDIMain', 'manager'],
  // 产品销售排行
  M04I11: ['FrmMDIMain', 'manager', 'sales'],
  // 客户销售排行
  M04I12: ['FrmMDIMain', 'manager'],
  // 销售汇总统计
  M04I17: ['FrmMDIMain', 'manager', 'accountant'],
  // 巡店管理
  M04I40: ['FrmMDIMain', 'manager'],
  M04I4002: ['frmShopInspection', 'manager'],
  M04I4004: ['frmShopInspection', 'manager'],
  M04I4005: ['frmShopInspection', 'manager'],
  // 月报
  M04I48: ['FrmMDIMain', 'manager'],
  M04I48I02: ['frmKPMonth', 'manager'],
  M04I48I03: ['frmKPMonth', 'manager'],
  // 销售龙虎榜
  M04I51: ['FrmMDIMain', 'manager', 'sales'],
  // 门店龙虎榜
  M04I52: ['FrmMDIMain', 'manager'],
  // 个人业绩
  M06I11: ['FrmMDIMain', 'manager', 'sales', 'accountant'],
  // 审批单
  M11I01: ['FrmMDIMain', 'manager', 'sales', 'warehouse', 'accountant'],
  M11I0101: ['frmsuperiorapply', 'manager', 'sales', 'warehouse', 'accountant'],
  M11I0102: ['frmsuperiorapply', 'manager', 'sales', 'warehouse', 'accountant'],
  M11I0103: ['frmsuperiorapply', 'manager', 'sales', 'warehouse', 'accountant'],
  M11I0104: ['frmsuperiorapply', 'manager', 'accountant'],
  M11I0105: ['frmsuperiorapply', 'manager', 'accountant'],
}
