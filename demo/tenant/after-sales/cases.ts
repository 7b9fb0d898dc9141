import type { AfterSalesRow } from '../../../src/modules/after-sales/records.ts'
import { type AfterSalesCase, afterSalesCases } from '../../business/after-sales.ts'
import { byStatus, type DocumentKind } from '../../documents/kind.ts'

export const afterSalesCase: DocumentKind<AfterSalesCase> = {
  title: '售后处理单',
  key: 'id',
  rows: afterSalesCases,
  list: {
    path: '/SaleService/GetSaleServiceList',
    searches: ['id'],
    filters: {
      strtype: {
        all: byStatus.all,
        unLock: byStatus.unlocked,
        Lock: byStatus.locked,
        unhandle: ({ done }) => done === '',
        handle: ({ done }) => done !== '',
        Fover: ({ finished }) => finished,
      },
    },
    counts: { SumunLock: { strtype: 'unLock' }, SumUnHandle: { strtype: 'unhandle' } },
    shows: (one): AfterSalesRow => ({
      fSSO: one.id,
      fSale: one.seller.name,
      fRequestDate: one.written,
      fCstName: one.customer.name,
      fCstAddress: one.address,
      fComName: one.store.name,
      fPayFee: one.spent,
      fReciveFee: one.taken,
      fRequest: one.request,
      fChargeSuggest: one.suggestion,
      fProcess: one.done,
      fBusApp: one.reviewed,
      fIsApproved: one.locked,
      fOver: one.finished,
    }),
  },
}
