import type { FirmStore, LogEntry, Usage } from '../../../src/modules/client-firms/records.ts'
import { afterSalesCases } from '../../business/after-sales.ts'
import { type Business, type Records, records } from '../../business/business.ts'
import { timeText, within } from '../../business/calendar.ts'
import { customerReturns } from '../../business/customer-returns.ts'
import { customers } from '../../business/customers.ts'
import { dailyReports } from '../../business/daily-reports.ts'
import { deliveries } from '../../business/deliveries.ts'
import { expenditures } from '../../business/finance/expenditures.ts'
import { goodsIn } from '../../business/goods-in.ts'
import { orders } from '../../business/orders.ts'
import { otherGoodsIn } from '../../business/other-goods.ts'
import { purchaseOrders } from '../../business/purchase-orders.ts'
import { receipts } from '../../business/receipts.ts'
import type { Role } from '../../business/rights.ts'
import { services } from '../../business/services.ts'
import { colleagues, type Staff } from '../../business/staff.ts'
import { stockCounts } from '../../business/stock-counts.ts'
import { everyStore } from '../../business/stores.ts'
import { transfers } from '../../business/transfers.ts'
import { type Endpoint, ok, post } from '../../http/endpoints.ts'

/** What people do in the system, by what they are there for. */
const doings: Record<Role, string[]> = {
  manager: ['登录系统', '锁定客户订单', '导出销售报表', '审批订单变更单'],
  sales: ['登录系统', '添加销售机会', '修改客户资料', '查询客户订单'],
  warehouse: ['登录系统', '锁定工厂入库单', '打印客户送货单'],
  accountant: ['登录系统', '核准客户收款单', '导出收款报表'],
  driver: ['登录系统', '查询客户送货单'],
}

const operations = records<LogEntry>('operations', ({ all, now }) => {
  const people = colleagues({ all })
  // Every 37 minutes, as long as somebody is there.
  const times = Array.from({ length: 300 }, (_, index) => new Date(now().getTime() - (index * 37 + 4) * 60_000))
  const worked = times.filter((time) => time.getHours() >= 8 && time.getHours() < 21)
  return worked.map((time, index): LogEntry => {
    const who = (index * 5) % people.length
    const { name, role } = people[who] as Staff
    return {
      UserName: name,
      IpStr: `192.168.1.${20 + who}`,
      TimeStr: timeText(time).replace('T', ' '),
      DoSomething: doings[role][(index * 3) % doings[role].length] ?? '',
    }
  })
})

/** What the maker's own people see of this business. */
export const endpoints = (business: Business): Endpoint[] => {
  const { all } = business
  const count = <T>(set: Records<T>, unit = '单') => `共 ${all(set).length} ${unit}`
  return [
    post('/Query/GetBranchListForCRM', [], () =>
      ok(
        everyStore(business).map(
          ({ id, name, closed }): FirmStore => ({
            BranchName: name,
            BranchCode: id,
            CreateDate: '2019-03-18',
            bLocked: !!closed,
            fLockUser: closed ? '吴静' : '',
            fLockDate: closed ?? '',
          }),
        ),
      ),
    ),
    post('/Query/GetERPRiZhiForCRM', ['BDate', 'EDate', 'strquery'], ({ BDate, EDate, strquery }) =>
      ok(
        all(operations).filter(
          ({ UserName, TimeStr, DoSomething }) =>
            within(TimeStr ?? '', { start: BDate, end: EDate }) &&
            `${UserName} ${DoSomething}`.includes(strquery.trim()),
        ),
      ),
    ),
    post('/Query/GetERPUseAnalysisForCRM', [], () => {
      const usage: Usage = {
        strinfo0: `共 ${all(operations).length} 次，近一周每天都有`,
        strinfoPrecust1: count(customers, '位'),
        strinfoOrder2: count(orders),
        strinfoPaybill3: count(receipts),
        strinfoPchsOrder4: count(purchaseOrders),
        strinfoSendIn5: count(goodsIn),
        strinfoStoOut6: count(deliveries),
        strinfoStoReturn7: count(customerReturns),
        strinfoSendInOther8: count(otherGoodsIn),
        strinfoMove9: count(transfers),
        strinfoCheckstore10: count(stockCounts),
        strinfosale11: count(afterSalesCases),
        strinfocustService12: count(services),
        strSKDailyStaff13: count(dailyReports, '篇'),
        strFeiPayBill14: count(expenditures),
        strAPP15: `共 ${colleagues(business).filter(({ phone }) => phone).length} 人在用`,
      }
      return ok(usage)
    }),
  ]
}
