import { field } from '@/kit/card/field'
import { days } from '@/kit/list/days'
import type { LogEntry } from './records'
import { serverList } from './serverList'

/** Who has done what on a firm's server. */
export default serverList<LogEntry, 'BDate' | 'EDate'>({
  title: '操作日志',
  searchHint: '操作内容/操作人查询',
  search: { as: 'row', asTyped: true },
  request: ({ search, filters, extras: { CRMurls } }) => ({
    path: '/zwapi/Query/GetERPRiZhiForCRM',
    server: { address: CRMurls },
    timeout: 10_000,
    fields: { ...filters, strquery: search },
  }),
  panel: days('BDate', 'EDate', 2),
  key: (entry) => JSON.stringify(entry),
  card: [
    field('操作人', 'UserName'),
    field('操作时间', 'TimeStr'),
    field('操作电脑', 'IpStr'),
    field('操作内容', 'DoSomething', { wide: true }),
  ],
})
