import type { Column } from '@/kit/look/ReportTable.vue'
import { shortAmount } from '@/kit/report/amounts'
import { ranking } from './ranking'
import type { RankedCustomer } from './records'

const columns: Column<RankedCustomer>[] = [
  { head: '客户名称', value: 'CustName' },
  { head: '数量', value: 'fqty', sorts: { by: 'fqty' } },
  { head: '消费金额', value: ({ fAmount }) => shortAmount(fAmount), look: () => 'strong', sorts: { by: 'fAmount' } },
  { head: '销售员', value: 'staffName' },
]

export default ranking<RankedCustomer>({
  title: '客户销售排名',
  hint: '请输入客户姓名查询',
  caption: '产品明细',
  path: '/QuerydataStatistics/GetCustRankingList',
  among: ['staffName', 'CustName'],
  columns: () => columns,
})
