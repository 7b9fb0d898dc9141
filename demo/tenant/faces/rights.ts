/*
 * Maps codes of rights to lists of names; 'sales' is missing for statistics and merging.
 */
import type { Rights } from '../../business/rights.ts'

export const rights: Rights = {
  // 客流统计
  M999702: ['*', 'manager'],
  // 人脸识别
  M999707: ['frmFaceAI', 'manager', 'sales'],
  // 人脸识别打标
  M999708: ['frmFaceAI', 'manager', 'sales'],
  // 人脸识别合并
  M999710: ['frmFaceAI', 'manager'],
}
