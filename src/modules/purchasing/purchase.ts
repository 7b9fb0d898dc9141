import type { Extras } from '@/host/windows'
import { dayKey } from '@/kit/dates'
import { textsOf } from '@/kit/form/definition'
import { isOff } from '@/kit/values'
import { currentUser } from '@/server/session'
import { type BoughtLine, storedLine } from './purchaseLines'
import type { headFields } from './purchaseSent'

type Synced = 'ModifyffgCost' | 'ModifyOrderCost'
/** A purchase while it is written. */
export interface EditedPurchase
  extends Record<Exclude<keyof typeof headFields, Synced>, string>,
    Record<Synced, boolean> {
  BranchName: string
  DistName: string
  StaffName: string
  lines: BoughtLine[]
  /** The person may see what goods are bought at. */
  seesCosts: boolean
}

function newPurchase(): EditedPurchase {
  const user = currentUser()
  const today = dayKey()
  return {
    ...{ so: '', CUser: '', CSSo: '', InvoiceNo: '', CTime: today, STime: today, CSSTime: today, SendType: '送货上门' },
    ...{ ComName: '', ComCode: '', DistName: '', DistCode: '', DistTel: '', DistAddress: '', Remark: '' },
    BranchName: user?.UserAdress ?? '',
    BranchCode: user?.UserComCode ?? '',
    StaffName: user?.UserName ?? '',
    JobNum: user?.UserID ?? '',
    CreateUser: user?.UserName ?? '',
    CreateDate: today,
    ...{ OrderAmount: '0', Discount: '100', DisAmount: '0', OtherFei: '', TotalAmount: '0', YunFei: '' },
    ModifyffgCost: false,
    ModifyOrderCost: false,
    lines: [],
    seesCosts: false,
  }
}

/** The purchase that was handed over, or a new one. */
export function purchaseFrom(extras: Extras<'PchsOrder_Add'>): EditedPurchase | undefined {
  if (extras.hqj_li) return newPurchase()
  const [order] = extras.datacodeA ?? []
  if (!order) return
  return {
    ...newPurchase(),
    ...textsOf(order, [
      ...(['CSSo', 'InvoiceNo', 'CTime', 'ComName', 'ComCode', 'BranchName', 'BranchCode', 'DistName'] as const),
      ...(['DistCode', 'StaffName', 'JobNum', 'SendType', 'DistTel', 'DistAddress', 'Remark'] as const),
      ...(['OrderAmount', 'Discount', 'DisAmount', 'OtherFei', 'TotalAmount', 'YunFei'] as const),
      ...(['CUser', 'CreateUser', 'CreateDate'] as const),
    ]),
    so: order.SO,
    STime: order.STime?.slice(0, 10) ?? '',
    CSSTime: order.CSSTime?.slice(0, 10) ?? '',
    lines: (extras.goodItems ?? []).map(storedLine),
    // Whoever sees them on the order's page needn't wait for them here.
    seesCosts: !isOff(order.bfPchsUP),
  }
}
