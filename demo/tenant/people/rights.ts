/*
 * Gives the rights over staff records, users, MAC settings and shutdown to managers alone; each
 * list starts with its form.
 */
import type { Rights } from '../../business/rights.ts'

export const rights: Rights = {
  // 员工资料
  M07I01: ['FrmMDIMain', 'manager'],
  M07I01I01: ['FrmStaffData', 'manager'],
  M07I01I02: ['FrmStaffData', 'manager'],
  // 用户权限
  M09I01: ['FrmMDIMain', 'manager'],
  M09I01I02: ['FrmUser', 'manager'],
  M09I01I03: ['FrmUser', 'manager'],
  // MAC 设置
  M09I02: ['FrmMDIMain', 'manager'],
  // 关闭系统
  M09I06: ['FrmMDIMain', 'manager'],
}
