import { type FactoryReturn, factoryReturns } from '../../business/factory-returns.ts'
import { type DocumentKind, stockTabs } from '../../documents/kind.ts'

export const factoryReturn: DocumentKind<FactoryReturn> = {
  title: '工厂退货单',
  key: 'StkRetNo',
  rows: factoryReturns,
  list: {
    path: '/StoPchsReturn/GetStoPchsReturnMstList',
    methods: ['GET', 'POST'],
    searches: ['StkRetNo', 'SCSendNo', 'InvoiceNo'],
    filters: {
      strtype: {
        all: stockTabs.all,
        unLock: stockTabs.unLock,
        Lock: stockTabs.Lock,
        unfacc: stockTabs.unFacc,
        facc: stockTabs.facc,
      },
    },
    counts: { SumunLock: { strtype: 'unLock' }, Sumunfacc: { strtype: 'unfacc' } },
  },
  detail: { path: '/StoPchsReturn/GetStoPchsReturnItemByStkRetNo', by: 'strStkRetNo' },
  toggles: [
    {
      flag: 'ifapprove',
      name: '锁定',
      by: 'strStkRetNo',
      does: '/StoPchsReturn/ApproveLockStoPchsReturn',
      undoes: '/StoPchsReturn/UnApproveLockStoPchsReturn',
    },
    {
      flag: 'facc',
      name: '财务核准',
      by: 'strStkRetNo',
      does: '/StoPchsReturn/faccStoPchsReturn',
      undoes: '/StoPchsReturn/unfaccStoPchsReturn',
      after: 'ifapprove',
    },
  ],
  pictures: {
    record: { path: '/StoPchsReturn/fStoPchsReturnUpLoadImage', by: 'strStkRetNo', slots: { 0: 'fpic' } },
  },
}
