import { useEnquiry } from '@/kit/report/useEnquiry'
import type { SalesQuestion } from './salesSummary'

/** Sales summed up: the rows lie in the list of their grouping. */
export const useSalesSums = (detailType: (asked: SalesQuestion) => string) =>
  useEnquiry<SalesQuestion, { ViewfPchsUP?: unknown } | null>(({ store, ...asked }) => ({
    path: '/Order/QuerySalesSum',
    timeout: 10_000,
    fields: { ...asked, detailType: detailType(asked), pageSize: 10, pageIndex: 1 },
  }))
