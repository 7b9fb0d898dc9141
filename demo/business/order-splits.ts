import { records } from './business.ts'
import { customers, designerOf } from './customers.ts'
import { orders, orderTotal } from './orders.ts'
import { sellers } from './sale-plans.ts'
import { staff } from './staff.ts'

/** A share that somebody has in the credit for an order: for selling it, for the way it came, or for its design. */
export interface OrderSplit {
  SO: string
  kind: 'sale' | 'channel' | 'design'
  JobNum: string
  StaffName: string
  branchcode: string
  BranchName: string
  fFDAmount: number
  /** What is shared. */
  fFDAmountAll: number
}

export const orderSplits = records<OrderSplit>('order splits', ({ all }) =>
  all(orders).flatMap((order, index) => {
    const fFDAmountAll = orderTotal(order)
    const split = (kind: OrderSplit['kind'], JobNum: string, percent: number): OrderSplit[] => {
      const member = all(staff).find((one) => one.UserID === JobNum)
      if (!member) return []
      const { UserName: StaffName, UserComCode: branchcode, UserAdress: BranchName } = member
      const fFDAmount = Math.round(fFDAmountAll * percent) / 100
      return [{ SO: order.SO, kind, JobNum, StaffName, branchcode, BranchName, fFDAmount, fFDAmountAll }]
    }
    const colleague = sellers({ all }).find((one) => one.UserComCode === order.ComCode && one.UserID !== order.JobNum)
    const manager = all(staff).find((one) => one.UserComCode === order.ComCode && one.role === 'manager')
    const customer = all(customers).find((one) => one.CustCode === order.CustCode)
    return [
      ...(index % 3 === 0 && colleague
        ? [...split('sale', order.JobNum, 70), ...split('sale', colleague.UserID, 30)]
        : []),
      ...(customer?.CustFrom === '小区推广' && manager ? split('channel', manager.UserID, 100) : []),
      ...(designerOf(all(customers), order.CustCode) ? split('design', colleague?.UserID ?? order.JobNum, 100) : []),
    ]
  }),
)
