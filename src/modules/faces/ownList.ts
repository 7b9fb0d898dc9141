import { contactCustomer } from '@/business/contact'
import { selling } from '@/business/customer/selling'
import { openAlone } from '@/host/windows'
import type { Action } from '@/kit/action/action'
import { dayKey } from '@/kit/dates'
import { documentList } from '@/kit/list/documentList'
import { textOf } from '@/kit/values'
import { currentUser } from '@/server/session'
import OwnCard from './OwnCard.vue'
import type { OwnFace } from './records'

type State = 'F' | 'L' | 'D'

const contact = contactCustomer<OwnFace>(({ CustName, CustMob, StaffName, fPreCode, CustCode }) => ({
  name: textOf(CustName),
  mobile: textOf(CustMob),
  staff: textOf(StaffName),
  FPreCode: fPreCode ?? '',
  CustCode: CustCode ?? '',
}))
const follow: Action<OwnFace> = [{ guard: 2000 }, { open: (datacodeB) => ['change_state', { datacodeB }] }]
const winBack: Action<OwnFace> = [{ guard: 2000 }, { open: (datacodeB) => ['CancelLoss', { datacodeB }] }]
const history = (state: State): Action<OwnFace> => [
  { guard: 2000 },
  {
    open: (datacodeB) => [
      'newpage',
      {
        fPreCode: textOf(datacodeB.fPreCode),
        CustCode: textOf(datacodeB.CustCode),
        datacodeB,
        hqj_Li: state !== 'D',
      },
    ],
  },
]
const [historyOfBuyers, historyOfOthers] = [history('D'), history('F')]

/** Those whom this person has marked as new customers, by what has become of them. */
export default documentList<OwnFace, 'CustType'>({
  title: '我的客户',
  frame: true,
  titleViews: [{ text: '进店客户', does: [{ guard: 1000 }, { does: () => openAlone('face') }] }, { text: '我的客户' }],
  key: 'fid',
  name: 'CustName',
  searchHint: '名称或手机查询',
  pageSize: 7,
  request: ({ search, page, pageSize, filters: { CustType } }) => ({
    path: '/query/GetFaceListbyJobNum',
    fields: {
      Search: search,
      Jobnum: currentUser()?.UserID,
      CustType,
      FaceType: 'NEW',
      PageSize: pageSize,
      PageIndex: page,
    },
  }),
  filters: [
    {
      sets: 'CustType',
      start: 'F',
      options: [
        { label: '跟踪中', value: 'F' },
        { label: '已流失', value: 'L' },
        { label: '已成交', value: 'D' },
      ],
    },
  ],
  card: [],
  row: OwnCard,
  rowActions: [
    { text: '跟进客户', when: (_, { CustType }) => CustType !== 'L', does: follow },
    { text: '跟进客户', when: (_, { CustType }) => CustType === 'L', does: winBack },
    { text: '联系客户', does: contact },
    {
      text: '销售开单',
      when: (_, { CustType }) => CustType !== 'L',
      does: selling<OwnFace>(({ CustName, CustMob, StaffName, CDesc, FXQ, UserID }) => ({
        ...{ CustName, CustMob, StaffName, CDesc, FXQ, UserID },
      })),
    },
    { text: '跟进历史', when: (_, { CustType }) => CustType === 'D', does: historyOfBuyers },
    { text: '跟进历史', when: (_, { CustType }) => CustType !== 'D', does: historyOfOthers },
  ],
  opens: (row, { filters }) => [
    'face_details',
    {
      datacodeA: filters.CustType === 'L' ? { ...row, hqj_L: false } : row,
      hqj_CTime: dayKey().replaceAll('-', '/'),
      brandcode: currentUser()?.UserComCode ?? '',
    },
  ],
  offers: ['pulldown'],
})
