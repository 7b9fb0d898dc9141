import type { Business } from '../../business/business.ts'
import { customers } from '../../business/customers.ts'
import { contracts } from '../../business/finance/contracts.ts'
import { expenseItems, expenseTypes, orderCosts } from '../../business/finance/expenses.ts'
import { orders } from '../../business/orders.ts'
import { partners } from '../../business/partners.ts'
import { stores } from '../../business/stores.ts'
import { type Endpoint, Misuse, ok, post } from '../../http/endpoints.ts'

/** What the form of an expenditure sheet offers to choose from. */
export function endpoints({ all }: Business): Endpoint[] {
  return [
    post('/AccFeiPayBill/GetFeiType', ['strType'], ({ strType }) => {
      if (!['', 'Item'].includes(strType)) throw new Misuse(`strType is "${strType}"`)
      return ok({ list: strType ? expenseItems : expenseTypes })
    }),
    post('/AccFeiPayBill/GetWLDW', [], () =>
      ok({ list: all(partners).map(({ id: WLDWCODE, name: WLDWNAME }) => ({ WLDWCODE, WLDWNAME })) }),
    ),
    post('/AccFeiPayBill/GetPayCode', [], () =>
      ok({ list: ['银行转账', '微信', '支付宝', '现金', '备用金'].map((PayCode) => ({ PayCode })) }),
    ),
    post('/AccFeiPayBill/GetfcbillnoForFeibill', ['strbranchcode'], ({ strbranchcode }) => {
      const named = all(stores).filter(({ id }) => ['', id].includes(strbranchcode))
      return ok({
        list: all(contracts).flatMap((contract) => {
          const store = named.find((one) => one.id === contract.BranchCode)
          if (!store) return []
          const { BillNo: billNo, WLDWCODEAName: WLDWNameA, WLDWCODEBName: WLDWNameB, fTitle } = contract
          return [{ billNo, BranchName: store.name, WLDWNameA, WLDWNameB, fTitle }]
        }),
      })
    }),
    post('/AccFeiPayBill/GetSOForFeibill', ['strordertype', 'strbranchcode'], ({ strordertype, strbranchcode }) => {
      const forDesigner = orderCosts[strordertype]
      if (forDesigner === undefined) throw new Misuse(`strordertype is "${strordertype}"`)
      const named = all(orders)
        .filter(({ store }) => ['', store.id].includes(strbranchcode))
        .filter(({ designer }) => designer || !forDesigner)
      return ok({
        list: named.map(({ id: so, paperNumber: SCSo, store, customer, designer }) => ({
          so,
          SCSo,
          ComName: store.name,
          CustCode: customer.id,
          custname: customer.name,
          CustMob: customer.mobile,
          SJSLink: designer?.name ?? '',
        })),
      })
    }),
    post('/AccFeiPayBill/GetCust', ['strCustInfo'], ({ strCustInfo }) => {
      const text = strCustInfo.trim()
      const found = all(customers).filter(({ name, mobile, id }) =>
        [name, mobile, id].some((value) => value.includes(text)),
      )
      return ok({
        list: found.map(({ name, mobile, id, store }) => ({
          CustName: name,
          CustMob: mobile,
          CustCode: id,
          ComName: store.name,
        })),
      })
    }),
  ]
}
