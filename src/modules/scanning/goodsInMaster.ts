import type { WarehouseForm } from './header'

export interface GoodsInForm extends WarehouseForm {
  /** Empty for a new document. */
  stkInNo: string
  /** When the goods came, and when the factory sent them. */
  STime: string
  CSSTime: string
  InvoiceNo: string
  /** The factory's delivery note. */
  SCSendNo: string
  BranchName: string
  BranchCode: string
  ComName: string
  ComCode: string
  /** Who received them. */
  receiver: string
  JobNum: string
  DistName: string
  DistCode: string
  Remark: string
  CreateUser: string
  CreateDate: string
}

/** A document's header as the server takes it: all of it, in this order. */
export const goodsInMaster = (form: GoodsInForm) => ({
  stkInNo: form.stkInNo,
  storeCode: form.storeCode,
  storeName: form.storeName,
  STime: form.STime,
  CSSTime: form.CSSTime,
  JobNum: form.JobNum,
  ReasCode: '',
  InvoiceNo: form.InvoiceNo,
  SCSendNo: form.SCSendNo,
  DistCode: form.DistCode,
  SendCompany: '',
  SendTel: '',
  SendType: '',
  fYunFei: '',
  Remark: form.Remark,
  ComCode: form.ComCode,
  ComName: form.ComName,
  ifApprove: '',
  Auser: '',
  ApproveDate: '',
  CreateUser: form.CreateUser,
  CreateDate: form.CreateDate,
  EUser: '',
  EditDate: '',
  YM: '',
  sendHYTJ: '',
  sendHYDH: '',
  BranchCode: form.BranchCode,
  fAcc: '',
  fAccUser: '',
  fAccDate: '',
  fImages: '',
  cuser: '',
})
