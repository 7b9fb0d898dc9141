import type { Business, Records } from './business.ts'
import { customerReturns } from './customer-returns.ts'
import { displayApplications } from './display-applications.ts'
import { exchanges } from './exchanges.ts'
import { factoryPayments } from './factory-payments.ts'
import { factoryReturns } from './factory-returns.ts'
import { expenditures } from './finance/expenditures.ts'
import { payables } from './finance/payables.ts'
import { prepayments } from './finance/prepayments.ts'
import { orderChanges, termsTotal } from './order-changes.ts'
import { goodsAmount, orders } from './orders.ts'
import { otherGoodsOut } from './other-goods.ts'
import { otherReceivables } from './other-receivables.ts'
import { type Staff, staff } from './staff.ts'
import { costOf, type StockPaper } from './stock-papers.ts'

/** A document that superiors can be asked to approve. */
export interface Approvable {
  id: string
  by: Staff
  written: string
  settled: boolean
  amount: number
  /** Whom it concerns. */
  name: string
}

const stockPapers =
  (set: Records<StockPaper>) =>
  ({ all }: Business): Approvable[] =>
    all(set).map((paper) => ({ ...paper, settled: paper.locked, amount: costOf(paper), name: paper.brand.name }))

const accountant = ({ find }: Business, id = 'CW001') => find(staff, id) as Staff

/** By the kinds' names, as the servers know them. Whoever adds a set of such documents adds it here. */
export const approvable: Record<string, (business: Business) => Approvable[]> = {
  客户订单: ({ all }) =>
    all(orders).map((order) => ({
      id: order.id,
      by: order.seller,
      written: order.written,
      settled: order.locked,
      amount: goodsAmount(order),
      name: order.customer.name,
    })),
  订单变更单: ({ all }) =>
    all(orderChanges).map((one) => ({
      ...one,
      settled: one.locked,
      amount: termsTotal(one.after),
      name: one.order.customer.name,
    })),
  工厂退货单: stockPapers(factoryReturns),
  摆场申请单: ({ all }) =>
    all(displayApplications).map((one) => ({ ...one, settled: one.locked, amount: costOf(one), name: one.store.name })),
  客户退货单: stockPapers(customerReturns),
  // Nobody asks about gifts, which customers have earned.
  其他出库单: (business) => {
    const gifts = new Set(business.all(exchanges).map(({ paper }) => paper.id))
    return stockPapers(otherGoodsOut)(business).filter(({ id }) => !gifts.has(id))
  },
  客户其他应收单: ({ all }) =>
    all(otherReceivables).map((one) => ({ ...one, settled: one.locked, name: one.customer.name })),
  工厂付款单: ({ all }) => all(factoryPayments).map((one) => ({ ...one, settled: one.locked, name: one.factory.name })),
  财务支出单: (business) =>
    business.all(expenditures).map((sheet) => ({
      id: sheet.BillNo,
      by: accountant(business, sheet.JobNum),
      written: sheet.CreateDate,
      settled: sheet.ifApprove,
      amount: sheet.PayAmount,
      name: sheet.WLDWNAME,
    })),
  工厂其他应付单: (business) =>
    business.all(payables).map((sheet) => ({
      id: sheet.BillNo,
      by: accountant(business),
      written: sheet.CreateDate,
      settled: sheet.ifApprove,
      amount: sheet.PayAmount,
      name: sheet.DistName,
    })),
  财务预付款: (business) =>
    business.all(prepayments).map((sheet) => ({
      id: sheet.fpreBillNo,
      by: accountant(business),
      written: sheet.CreateDate,
      settled: sheet.ifApprove,
      amount: sheet.PayAmount,
      name: sheet.DistName,
    })),
}
