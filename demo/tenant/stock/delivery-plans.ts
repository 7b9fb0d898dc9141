import type { DeliveryPlan as Told } from '../../../src/modules/deliveries/records.ts'
import type { Business } from '../../business/business.ts'
import { dayText, timeText } from '../../business/calendar.ts'
import { type DeliveryPlan, deliveryPlans } from '../../business/delivery-plans.ts'
import { type Order, orders, orderTotal } from '../../business/orders.ts'
import { paidFor } from '../../business/receipts.ts'
import { declare, type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'

const keys = ['fOrderDate', 'fPreSendDate', 'fSendDate', 'fCstName', 'fCstTel', 'fCstAddress', 'fBillNo', 'fAmount']
const written = [...keys, 'fSolveName', 'fType', 'fRemark', 'fSO', 'fInstallation']

const ofMoney: Record<string, (order: Order) => boolean> = {
  all: () => true,
  allpayed: ({ paid }) => paid,
  Unallpayed: ({ paid }) => !paid,
  facc: ({ approved }) => approved,
  unfacc: ({ approved }) => !approved,
}

export const endpoints = (business: Business): Endpoint[] => {
  const { all, find, now } = business
  const ofOrder = (order: Order): Omit<Told, 'fID'> => ({
    fCstName: order.customer.name,
    fcustmob: order.customer.mobile,
    fCstTel: order.customer.mobile,
    fCstAddress: order.address,
    fSO: order.id,
    fBillNo: order.paperNumber,
    ComName: order.store.name,
    fStaffName: order.seller.name,
    fSolveName: order.enteredBy.name,
    fOrderDate: order.written,
    fPreSendDate: order.due,
    fSendDate: order.due,
    fAmount: orderTotal(order),
    PayedAmount: paidFor(business, order),
    fRemark: '',
    SORemark: order.remark,
    fInstallation: '',
    fAllPayed: order.paid,
    fAcc: order.approved,
  })
  const told = (plan: DeliveryPlan): Told => ({
    ...ofOrder(plan.order),
    fID: plan.id,
    fSolveName: plan.by.name,
    fSendDate: plan.day,
    fRemark: plan.remark,
    fInstallation: plan.installing,
  })
  const record = (plan: DeliveryPlan) => ({ ...told(plan), fAddDate: plan.added, fStatus: plan.ended })

  /** Orders whose goods nobody has planned yet stand in the list as well, without a plan of their own. */
  const unplanned = () =>
    all(orders).filter(
      (order) => order.locked && !order.finished && !all(deliveryPlans).some((plan) => plan.order === order),
    )
  const rows: Record<string, (day: string) => { order: Order; plan?: DeliveryPlan }[]> = {
    unSendPlan: () => unplanned().map((order) => ({ order })),
    unSend: () => open().filter(({ plan }) => plan.day >= dayText(now())),
    delay: () => open().filter(({ plan }) => plan.day < dayText(now())),
    overed: (day) =>
      all(deliveryPlans)
        .filter((plan) => plan.ended && plan.day >= day)
        .map((plan) => ({ plan, order: plan.order })),
  }
  const open = () =>
    all(deliveryPlans)
      .filter(({ ended }) => !ended)
      .map((plan) => ({ plan, order: plan.order }))

  const end = (ended: boolean) => (fields: { strPrimaryKeyValue: string }) => {
    const plan = find(deliveryPlans, fields.strPrimaryKeyValue)
    if (!plan) return refused('该订单还没有配送计划！')
    if (plan.ended === ended) return refused(ended ? '配送计划已经结束！' : '配送计划没有结束！')
    plan.ended = ended
    return ok(null, ended ? '配送计划已结束！' : '配送计划已启用！')
  }
  function read(text: string): Record<string, string> {
    const sent = JSON.parse(text)
    const missing = written.filter((key) => !(key in sent))
    if (missing.length) throw new Misuse(`strSendPlaninfo lacks ${missing.join(', ')}`)
    return sent
  }
  const write = (plan: DeliveryPlan, { fSendDate, fRemark, fInstallation }: Record<string, string>) =>
    Object.assign(plan, { day: fSendDate || plan.order.due, remark: fRemark, installing: fInstallation })

  return [
    declare(
      ['GET', 'POST'],
      '/StoSendPlan/GetStoSendPlanList',
      [
        ...(['strQuery', 'pageSize', 'pageIndex', 'strSendtype', 'strComCode', 'strbilltype'] as const),
        ...(['sStartDate', 'sEndDate', 'strDate'] as const),
      ],
      ({ strQuery, pageSize, pageIndex, strSendtype, strComCode, strbilltype, strDate }) => {
        const money = ofMoney[strbilltype]
        const wanted = rows[strSendtype]
        if (!money || !wanted) throw new Misuse(`there is no "${strbilltype}" of "${strSendtype}"`)
        if (strDate && !/^\d{4}\/\d\d\/\d\d$/.test(strDate)) throw new Misuse(`strDate is "${strDate}"`)
        const passes = ({ order }: { order: Order }) =>
          money(order) &&
          (!strComCode || strComCode === 'all' || order.store.id === strComCode) &&
          (order.customer.name.includes(strQuery) || order.customer.mobile.includes(strQuery))
        const of = (kind: string) => rows[kind]?.(strDate.replaceAll('/', '-')).filter(passes) ?? []
        const found = of(strSendtype)
        return ok({
          list: pageOf(found, pageIndex, pageSize).map(({ order, plan }) =>
            plan ? told(plan) : { ...ofOrder(order), fID: '' },
          ),
          total: found.length,
          SumunSendPlan: of('unSendPlan').length,
          SumunSend: of('unSend').length,
          Sumdelay: of('delay').length,
        })
      },
    ),
    post('/StoSendPlan/GetOrderforSendPlan', ['strCustInfo'], ({ strCustInfo }) =>
      ok({
        list: unplanned()
          .filter(({ customer }) => customer.name.includes(strCustInfo) || customer.mobile.includes(strCustInfo))
          .map(ofOrder),
      }),
    ),
    post(
      '/StoSendPlan/GetStoSendPlanItemByfid',
      ['strPrimaryKeyValue', 'strSO', 'strSendtype'],
      ({ strPrimaryKeyValue, strSO }) => {
        const plan = find(deliveryPlans, strPrimaryKeyValue)
        const order = find(orders, strSO)
        return ok({
          item: plan ? [record(plan)] : order ? [{ ...ofOrder(order), fID: '', fAddDate: null, fStatus: false }] : [],
        })
      },
    ),
    post('/StoSendPlan/sqlAddSendPlan', ['strSendPlaninfo'], ({ strSendPlaninfo }, me) => {
      const sent = read(strSendPlaninfo)
      const order = find(orders, sent.fSO)
      if (!order) return refused('请选择流水单号！')
      if (!unplanned().includes(order)) return refused(`订单[${order.id}]已有配送计划！`)
      const id = String(Math.max(0, ...all(deliveryPlans).map((plan) => Number(plan.id))) + 1)
      const plan: DeliveryPlan = {
        ...{ id, order, by: me, added: timeText(now()), ended: false },
        ...{ day: '', remark: '', installing: '' },
      }
      all(deliveryPlans).unshift(write(plan, sent))
      return ok(null, '配送计划添加成功！')
    }),
    post('/StoSendPlan/sqlEidtSendPlan', ['strSendPlaninfo'], ({ strSendPlaninfo }) => {
      const sent = read(strSendPlaninfo)
      const plan = find(deliveryPlans, sent.fid)
      if (!plan) return refused('配送计划不存在！')
      write(plan, sent)
      return ok(null, '配送计划修改成功！')
    }),
    post('/StoSendPlan/fOverSendPlan', ['strPrimaryKeyValue'], end(true)),
    post('/StoSendPlan/fUnOverSendPlan', ['strPrimaryKeyValue'], end(false)),
  ]
}
