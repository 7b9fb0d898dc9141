import { records } from './business.ts'
import { type Customer, customers } from './customers.ts'
import { writePapers } from './other-goods.ts'
import { papers } from './papers.ts'
import { type Staff, sellers } from './staff.ts'
import type { StockPaper } from './stock-papers.ts'
import type { Store } from './stores.ts'

/** Goods that somebody has on loan: a colleague for a display, or a customer on trial. */
export interface Loan extends StockPaper {
  borrower: Staff
  store: Store
  customer?: Customer
}

export const loans = records<Loan>('loans', (business, chance) =>
  writePapers(
    business,
    chance,
    ['JC', 16, 8],
    [
      ['客户试用', '试用七天'],
      ['活动借用', '小区推广展位'],
      ['拍摄借用', ''],
    ],
  ).map((paper, index): Loan => {
    const borrower = chance.oneOf(sellers(business))
    const own = business.all(customers).filter(({ seller }) => seller === borrower)
    return {
      ...paper,
      borrower,
      store: borrower.store,
      customer: paper.reason === '客户试用' ? own[index] : undefined,
    }
  }),
)

/** The return of a loan. */
export interface LoanReturn extends Loan {
  loan: Loan
}

/** Every other loan that has been locked is back by now. */
export const loanReturns = records<LoanReturn>('loan returns', ({ today, all }, chance) => {
  const lent = all(loans).filter(({ locked }) => locked)
  return papers(today, chance, 'HR', Math.ceil(lent.length / 2), 5).flatMap((paper, index) => {
    const loan = lent[index * 2]
    if (!loan || loan.time > paper.written) return []
    const { id, written, locked, approved } = paper
    const state = { locked, approved, reviewed: locked }
    return { ...loan, ...state, id, loan, time: written, written, reason: '借货归还', pictures: [] }
  })
})
