import { field } from '@/kit/card/field'
import { finished, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import { joined } from '@/kit/values'
import type { ReturnVisit } from './records'

export default documentList<ReturnVisit>({
  title: '回访记录',
  searchHint: '请输入手机号查询',
  pageSize: 10,
  request: documentRequest('/CustRevisit/GetCustRevisitlist'),
  filters: [
    {
      sets: 'strtype',
      start: 'ALL',
      options: [
        { label: '全部', value: 'ALL' },
        { label: '未锁定', value: 'unlock', count: 'SumunLock' },
        { label: '已锁定', value: 'lock' },
        { label: '未结束', value: 'unfover', count: 'sumUnfover' },
        { label: '已结束', value: 'fover' },
      ],
    },
  ],
  key: 'FSO',
  card: [
    field('流水单号', 'FSO'),
    field('客户', ({ CustName, CustMob }) => joined`${CustName} (${CustMob})`),
    field('回访人员', 'SUser'),
    field('分店', 'ComName'),
    field('回访类型', 'FSType'),
    field('满意度', 'FMYD'),
    field('客户订单来源', 'fOrderType', { empty: '(无)' }),
    field('客户归属分店', 'custComName', { empty: '(无)' }),
    field('地址', 'CustAddress', { empty: '(无)', wide: true }),
    field('备注', 'FRemark', { empty: '(无)', wide: true }),
  ],
  marks: [locked('FIsApproved'), finished('FOver')],
  date: { label: '', value: 'STime' },
  opens: ({ FSO }) => ['ReturnVisit_detail', { strStkOutNo: FSO }],
  add: [{ open: () => ['ReturnVisit_add'] }],
  watchesNetwork: true,
})
