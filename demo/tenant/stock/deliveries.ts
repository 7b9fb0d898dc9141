import type { Business } from '../../business/business.ts'
import { type Delivery, deliveries, type SendState } from '../../business/deliveries.ts'
import { staff } from '../../business/staff.ts'
import { type DocumentKind, stockTabs } from '../../documents/kind.ts'
import { type Endpoint, get, Misuse, ok, post, refused } from '../../http/endpoints.ts'

const isIn =
  (...states: SendState[]) =>
  (row: Delivery) =>
    states.includes(row.SendState)

export const delivery: DocumentKind<Delivery> = {
  title: '客户送货单',
  key: 'stkOutNo',
  rows: deliveries,
  derives: ({ item }) => ({
    fsendqtyAll: item.reduce((sum, line) => sum + line.fsendQty, 0),
    fsendAmount: 0,
    bshowStdup: 0,
    fRevisit: 0,
    bshowCostUp: 0,
    fCostAmountAll: 0,
    relatedorder: '',
  }),
  list: {
    path: '/StoOut/GetStoOutMstList',
    methods: ['GET', 'POST'],
    searches: ['stkOutNo', 'SCSo', 'SO'],
    filters: {
      strtype: stockTabs,
      strSendState: {
        all: () => true,
        none: isIn(''),
        ready: isIn('R'),
        send: isIn('S'),
        install: isIn('I'),
        over: isIn('E', 'J'),
      },
    },
    counts: {
      SumunLock: { strtype: 'unLock' },
      SumunFacc: { strtype: 'unFacc' },
      sumUnsendJob: { strSendState: 'none' },
      sumsendJob: { strSendState: 'ready' },
      sumsending: { strSendState: 'send' },
    },
  },
  detail: {
    path: '/StoOut/GetStoOutItemByStkNo',
    by: 'strStkOutNo',
    beside: () => ({ item2: [] }),
  },
  toggles: [
    {
      flag: 'fBusApp',
      name: '业务核准',
      by: 'strStoOutNo',
      does: '/StoOut/fBusAccStoReturn',
      undoes: '/StoOut/fUnBusAccStoReturn',
    },
    {
      flag: 'ifapprove',
      name: '锁定',
      by: 'strStkOutNo',
      does: '/StoOut/ApproveLockStoOut',
      undoes: '/StoOut/UnApproveLockStoOut',
    },
    {
      flag: 'facc',
      name: '财务核准',
      by: 'strStkOutNo',
      sends: ['BfAcc'],
      does: '/StoOut/fAccLockStoOut',
      undoes: '/StoOut/funAccLockStoOut',
      after: 'ifapprove',
    },
  ],
}

const stateLabels: Record<string, SendState> = {
  未派单: '',
  待配送: 'R',
  配送中: 'S',
  已配送: 'E',
  安装中: 'I',
  已安装: 'J',
}

const dispatchKeys = ['strStatu', 'strJobNumSet', 'strSJNameSet', 'strCarNoSet', 'installTime', 'endTime']

export function endpoints({ all }: Business): Endpoint[] {
  return [
    get('/StoOut/Setdispatch', ['strStoOutNo', 'strdispatchItem'], ({ strStoOutNo, strdispatchItem }) => {
      const dispatch: Record<string, string> = JSON.parse(strdispatchItem)
      if (Object.keys(dispatch).join() !== dispatchKeys.join())
        throw new Misuse(`strdispatchItem is ${strdispatchItem}`)
      const { strStatu = '', strJobNumSet = '', strSJNameSet = '', strCarNoSet = '' } = dispatch
      const state = stateLabels[strStatu]
      if (state === undefined) throw new Misuse(`strStatu is "${strStatu}"`)
      const row = all(deliveries).find((one) => one.stkOutNo === strStoOutNo)
      if (!row) return refused(`客户送货单[${strStoOutNo}]不存在！`)
      if (state && !strJobNumSet && !strSJNameSet) return refused('请选择安装师傅或送货司机！')
      row.SendState = state
      row.jobNum = strJobNumSet
      row.staffName = all(staff).find((member) => member.UserID === strJobNumSet)?.UserName ?? ''
      row.SJName = strSJNameSet
      row.CarNo = strCarNoSet
      return ok(null, `客户送货单[${strStoOutNo}]派单成功！`)
    }),
    /** Stock documents can be changed as long as the month isn't closed. */
    post('/StkTrans/GetStoreYMPeriodStatus', [], () => ok(null, '当前账期已开启')),
  ]
}
