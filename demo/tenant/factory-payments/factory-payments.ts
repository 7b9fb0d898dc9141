/*
 * Describes factory payments as a kind of document: where they are listed, opened, switched
 * between states, pictured and saved. The description holds no logic of its own beyond small
 * callbacks; told shapes what goes out and saves handles what comes in. Financial approval names
 * 'locked' as the state it comes after, while the other two switches name none.
 */
import { type FactoryPayment, factoryPayments } from '../../business/factory-payments.ts'
import { byStatus, type DocumentKind } from '../../documents/kind.ts'
import { saves } from './saved.ts'
import { told } from './told.ts'

export const factoryPayment: DocumentKind<FactoryPayment> = {
  title: '工厂付款单',
  key: 'id',
  rows: factoryPayments,
  shows: told,
  list: {
    path: '/PchsPaybill/GetPchsPayBillList',
    methods: ['GET', 'POST'],
    searches: ['id', ({ by }) => by.name],
    filters: {
      strtype: {
        unfBusApp: byStatus.unreviewed,
        unlock: byStatus.unlocked,
        lock: byStatus.locked,
        unfacc: byStatus.unapproved,
        facc: byStatus.approved,
      },
    },
    counts: {
      SumUnfBusApp: { strtype: 'unfBusApp' },
      Sumunlock: { strtype: 'unlock' },
      Sumunfacc: { strtype: 'unfacc' },
    },
  },
  detail: {
    path: '/PchsPaybill/GetPchsPayBillItemByBill',
    by: 'strBillNo',
    // The first picture travels beside the record as a list, which is empty when there is none.
    // Pictures 1 to 3 are told within the record, as fImages1 to fImages3.
    beside: ({ pictures: [first] }) => ({ billnopic: first ? [{ PicName: first }] : [] }),
  },
  toggles: [
    {
      flag: 'reviewed',
      name: '业务核准',
      by: 'strbillNo',
      does: '/PchsPaybill/fbusAppPchspayBill',
      undoes: '/PchsPaybill/fUnbusAppPchspayBill',
    },
    {
      flag: 'locked',
      name: '锁定',
      by: 'strbillNo',
      does: '/PchsPaybill/ApproveLockPchspayBill',
      undoes: '/PchsPaybill/UnApproveLockPchspayBill',
    },
    {
      flag: 'approved',
      name: '财务核准',
      by: 'strbillNo',
      does: '/pchsPaybill/fAccPchspayBill',
      undoes: '/pchsPaybill/funAccPchspayBill',
      after: 'locked',
    },
  ],
  pictures: {
    folder: { name: 'pchspaybill', slots: { 1: 0 } },
    record: { path: '/pchsPaybill/fpchspayUpLoadImage', by: 'strBillNo', slots: { 1: 1, 2: 2, 3: 3 } },
  },
  saves,
}
