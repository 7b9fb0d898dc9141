import { type AfterSalesCase, afterSalesCases } from '../../business/after-sales.ts'
import type { DocumentKind } from '../../documents/kind.ts'

export const afterSalesCase: DocumentKind<AfterSalesCase> = {
  title: '售后处理单',
  key: 'fSSO',
  rows: afterSalesCases,
  list: {
    path: '/SaleService/GetSaleServiceList',
    searches: ['fSSO'],
    filters: {
      strtype: {
        all: () => true,
        unLock: (row) => !row.fIsApproved,
        Lock: (row) => row.fIsApproved,
        unhandle: (row) => row.fProcess === '',
        handle: (row) => row.fProcess !== '',
        Fover: (row) => row.fOver,
      },
    },
    counts: { SumunLock: { strtype: 'unLock' }, SumUnHandle: { strtype: 'unhandle' } },
  },
}
