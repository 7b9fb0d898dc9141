import type { Business } from '../../business/business.ts'
import { contracts } from '../../business/contracts.ts'
import { customers, designerOf } from '../../business/customers.ts'
import { orders } from '../../business/orders.ts'
import { partners } from '../../business/partners.ts'
import { stores } from '../../business/stores.ts'
import { type Endpoint, Misuse, ok, post } from '../../http/endpoints.ts'
import { expenseItems, expenseTypes, orderCosts } from './expenses.ts'

/** What the form of an expenditure sheet offers to choose from. */
export function endpoints({ all }: Business): Endpoint[] {
  const inStore = (code: string) => (one: { ComCode: string }) => code === '' || one.ComCode === code

  return [
    post('/AccFeiPayBill/GetFeiType', ['strType'], ({ strType }) => {
      if (!['', 'Item'].includes(strType)) throw new Misuse(`strType is "${strType}"`)
      return ok({ list: strType ? expenseItems : expenseTypes })
    }),
    post('/AccFeiPayBill/GetWLDW', [], () =>
      ok({ list: all(partners).map(({ WLDWCODE, WLDWNAME }) => ({ WLDWCODE, WLDWNAME })) }),
    ),
    post('/AccFeiPayBill/GetPayCode', [], () =>
      ok({ list: ['银行转账', '微信', '支付宝', '现金', '备用金'].map((PayCode) => ({ PayCode })) }),
    ),
    post('/AccFeiPayBill/GetfcbillnoForFeibill', ['strbranchcode'], ({ strbranchcode }) => {
      const named = all(stores).filter(inStore(strbranchcode))
      return ok({
        list: all(contracts).flatMap((contract) => {
          const store = named.find((one) => one.ComCode === contract.BranchCode)
          if (!store) return []
          const { BillNo: billNo, WLDWCODEAName: WLDWNameA, WLDWCODEBName: WLDWNameB, fTitle } = contract
          return [{ billNo, BranchName: store.ComName, WLDWNameA, WLDWNameB, fTitle }]
        }),
      })
    }),
    post('/AccFeiPayBill/GetSOForFeibill', ['strordertype', 'strbranchcode'], ({ strordertype, strbranchcode }) => {
      const forDesigner = orderCosts[strordertype]
      if (forDesigner === undefined) throw new Misuse(`strordertype is "${strordertype}"`)
      const rows = all(orders)
        .filter(inStore(strbranchcode))
        .map(({ SO: so, SCSo, ComName, CustCode, CustName: custname, CustMob }) => {
          const SJSLink = designerOf(all(customers), CustCode)?.CustName ?? ''
          return { so, SCSo, ComName, CustCode, custname, CustMob, SJSLink }
        })
      return ok({ list: rows.filter(({ SJSLink }) => SJSLink || !forDesigner) })
    }),
    post('/AccFeiPayBill/GetCust', ['strCustInfo'], ({ strCustInfo }) => {
      const text = strCustInfo.trim()
      const found = all(customers).filter((one) =>
        [one.CustName, one.CustMob, one.CustCode].some((value) => value.includes(text)),
      )
      return ok({
        list: found.map(({ CustName, CustMob, CustCode, ComName }) => ({ CustName, CustMob, CustCode, ComName })),
      })
    }),
  ]
}
