import type { Movement } from '../../../src/modules/stock-enquiry/records.ts'
import type { Business } from '../../business/business.ts'
import type { Customer } from '../../business/customers.ts'
import { type Move, movesOf } from '../../business/stock.ts'
import { periodOf } from '../../business/stock-papers.ts'
import { type Endpoint, get, ok } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'

const accountingMonth = ({ paper }: Move) => periodOf(paper).replace('-', '')

const told = (move: Move): Movement => {
  const { kind, paper, line, quantity } = move
  const { customer } = paper as { customer?: Customer }
  return {
    stkinno: paper.id,
    scsendNo: paper.partnerNumber,
    approvedate: paper.time,
    stime: paper.time,
    custname: customer?.name ?? null,
    custcode: customer?.id ?? null,
    fsendqty: Math.max(0, quantity),
    foutqty: Math.max(0, -quantity),
    fclrname: line.colour.name,
    ym: accountingMonth(move),
    reascode: paper.reason || kind,
  }
}

/** What came and went of a product, the latest first. */
export const endpoints = (business: Business): Endpoint[] => [
  get(
    '/Query/GetFgMXK',
    ['strstorecode', 'strffgcode', 'strBeginYM', 'strEndYM', 'pageSize', 'pageIndex'],
    ({ strstorecode, strffgcode, strBeginYM, strEndYM, pageSize, pageIndex }) => {
      const found = movesOf(business).filter(
        (move) =>
          move.warehouse.id === strstorecode &&
          move.line.product.id === strffgcode &&
          accountingMonth(move) >= strBeginYM &&
          accountingMonth(move) <= strEndYM,
      )
      return ok({ list: pageOf(found.reverse(), pageIndex, pageSize).map(told) })
    },
  ),
]
