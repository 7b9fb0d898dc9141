import {
  type AfterSalesCase,
  afterSalesCases,
  type ReturnVisit,
  returnVisits,
  type ServiceRecord,
  serviceRecords,
} from '../business/after-sales.ts'
import type { DocumentKind } from '../documents/kind.ts'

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

export const serviceRecord: DocumentKind<ServiceRecord> = {
  title: '服务记录',
  key: 'fid',
  rows: serviceRecords,
  list: {
    path: '/CustService/GetCustServicelist',
    searches: ['CustMob'],
    filters: {
      strtype: {
        all: () => true,
        unLock: (row) => !row.fIsApproved,
        Lock: (row) => row.fIsApproved,
        unfover: (row) => !row.fOver,
        fover: (row) => row.fOver,
      },
    },
    counts: { SumunLock: { strtype: 'unLock' }, Sumunfover: { strtype: 'unfover' } },
  },
}

export const returnVisit: DocumentKind<ReturnVisit> = {
  title: '回访记录',
  key: 'FSO',
  rows: returnVisits,
  list: {
    path: '/CustRevisit/GetCustRevisitlist',
    searches: ['CustMob'],
    filters: {
      strtype: {
        ALL: () => true,
        unlock: (row) => !row.FIsApproved,
        lock: (row) => row.FIsApproved,
        unfover: (row) => !row.FOver,
        fover: (row) => row.FOver,
      },
    },
    counts: { SumunLock: { strtype: 'unlock' }, sumUnfover: { strtype: 'unfover' } },
  },
}
