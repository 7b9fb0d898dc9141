import { field } from '@/kit/card/field'
import { finished, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest, lockTabs } from '@/kit/list/requests'
import { joined } from '@/kit/values'
import type { ServiceRecord } from './records'

export default documentList<ServiceRecord>({
  title: '服务记录',
  searchHint: '请输入手机号查询',
  pageSize: 10,
  request: documentRequest('/CustService/GetCustServicelist'),
  filters: [
    {
      sets: 'strtype',
      start: 'all',
      options: [
        ...lockTabs,
        { label: '未结束', value: 'unfover', count: 'Sumunfover' },
        { label: '已结束', value: 'fover' },
      ],
    },
  ],
  key: 'fid',
  card: [
    field('客户', ({ CustName, CustMob }) => joined`${CustName} (${CustMob})`),
    field('服务人员', 'StaffName'),
    field('分店', 'BranchName'),
    field('服务类型', 'fServiceType'),
    field('服务项目', 'fService', { empty: '(无)' }),
    field('总服务次数', ({ CustSviceNum }) => joined`${CustSviceNum}次`),
    field('最后服务时间', 'SvStime', { date: true }),
    field('地址', 'fCstAddress', { empty: '(无)', wide: true }),
    field('备注', 'fRemark', { empty: '(无)', wide: true }),
  ],
  marks: [locked('fIsApproved'), finished('fOver')],
  date: { label: '', value: 'STime' },
  opens: ({ fid }) => ['ServiceRecord_detail', { strStkOutNo: String(fid) }],
  add: [{ guard: 1000 }, { open: () => ['ServiceRecord_add'] }],
  watchesNetwork: true,
})
