/*
 * Ranks stores by their targets and, behind each store, its people. Both levels show rank, plan
 * and rate for month and year, but from differently named fields, hence two lists of columns. The
 * code of the opened store leads to the request for its people.
 */
import type { Column } from '@/kit/look/ReportTable.vue'
import type { Behind, Level } from '@/kit/report/levels'
import type { Fields } from '@/server/request'
import type { StaffTarget, StoreTarget } from './records'

/**
 * The value is a percentage already and is only given its sign: 85 becomes 85%, a missing one 0%.
 * Columns sort by the field, not by this text.
 */
const rate = (value: StoreTarget['fbranchYearBili']) => `${value ?? 0}%`

const storeColumns: Column<StoreTarget>[] = [
  { head: '分店', value: 'ComName' },
  { head: '排名', value: 'fbranchrankingNum', sorts: { by: 'fbranchrankingNum' } },
  { head: '月目标', value: 'fbranchmonthplan', sorts: { by: 'fbranchmonthplan' } },
  { head: '月完\n成率', value: ({ fbranchmonthbili }) => rate(fbranchmonthbili), sorts: { by: 'fbranchmonthbili' } },
  { head: '年目标', value: 'fbranchyearplan', sorts: { by: 'fbranchyearplan' } },
  { head: '年完\n成率', value: ({ fbranchYearBili }) => rate(fbranchYearBili), sorts: { by: 'fbranchYearBili' } },
]
const staffColumns: Column<StaffTarget>[] = [
  { head: '姓名', value: 'staffName' },
  { head: '排名', value: 'fsalerankingNum', sorts: { by: 'fsalerankingNum' } },
  { head: '月目标', value: 'fsalemonthplan', sorts: { by: 'fsalemonthplan' } },
  { head: '月完\n成率', value: ({ fsalemonthbili }) => rate(fsalemonthbili), sorts: { by: 'fsalemonthbili' } },
  { head: '年目标', value: 'fsaleYearPlan', sorts: { by: 'fsaleYearPlan' } },
  { head: '年完\n成率', value: ({ fsaleYearBili }) => rate(fsaleYearBili), sorts: { by: 'fsaleYearBili' } },
]

/** The stores and, behind each, its people. */
export function targetLevels(day: string, which: Fields): Level<StoreTarget> {
  const people: Behind<StoreTarget, StaffTarget> = {
    columns: staffColumns,
    of: ({ ComCode }) => ComCode,
    // As which is spread last, a field in it named DtdType or strComCode would replace the one set
    // here.
    request: ({ ComCode }) => ({
      path: '/SalePlan/GetSalePlanCollectByJobNumList',
      method: 'GET',
      fields: { DtdType: day, strComCode: ComCode, ...which },
    }),
    // The name comes from the opened store, because the rows of its people don't carry one.
    heading: ({ row }) => ({ text: '个人排名', note: `分店【${row.ComName ?? ''}】` }),
  }
  return { columns: storeColumns, behind: people }
}
