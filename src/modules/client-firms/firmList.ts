import { field } from '@/kit/card/field'
import { documentList } from '@/kit/list/documentList'
import type { FirmRow } from './records'

const isActive = ({ CState }: FirmRow) => CState === '有效'

/** The firms that run the system, for the maker's own people. */
export default documentList<FirmRow>({
  title: '泽瑞CRM资料列表',
  searchHint: '客户姓名查询',
  pageSize: 10,
  request: ({ search, page, pageSize, filters: { strtype } }) => ({
    path: '/ZWInsiderCRM/GetCustList',
    server: 'maker',
    fields: { strQuery: search, pageSize, pageIndex: page, strtype },
  }),
  filters: [
    {
      sets: 'strtype',
      start: 'Effective',
      options: [
        { label: '全部', value: 'all' },
        { label: '有效', value: 'Effective' },
        { label: '无效', value: 'invalid' },
      ],
    },
  ],
  key: 'CCustCode',
  card: [
    field('客户名称', 'CCustName'),
    field('省份', 'CProvince'),
    field('城市', 'CCity'),
    field('老板', 'CBoss'),
    field('手机号', 'CMobilePhone'),
    field('称呼', 'CCustCall'),
    field('阶段', 'CStage'),
    field('状态', 'CState', { look: 'red', when: isActive }),
    field('状态', 'CState', { look: 'green', when: (firm) => !isActive(firm) }),
  ],
  opens: ({ CCustCode }) => ['ZWInsiderCRM_details', { struserId: CCustCode }],
})
