import CasePage from './CasePage.vue'
import { addressesIn, type CaseReply, type CaseRow, type CaseShare } from './records'
import { shareDetail } from './shareDetail'

const form = 'frmshareExamples'

export default shareDetail<CaseRow, CaseShare, CaseReply>({
  title: '案例分享详情',
  name: ({ fTitle }) => fTitle,
  read: '/Share/GetShareExamplesItem',
  page: CasePage,
  shares: ({ fTitle, fTitledesc, fImages }) => ({
    words: { name: fTitle, line: fTitledesc ?? '' },
    picture: addressesIn(fImages)[0] ?? '',
    page: 'pages/work/CaseSharing_details',
    purpose: '用于案例展示或宣传',
    records: { path: '/Share/getShareRecordsitemExamples', field: 'strShareExamplesItem' },
  }),
  mayEdit: { right: 'M02I3202', form, refused: '没有[修改案例分享]权限,请联系管理员' },
  edits: ({ number }) => ['CaseSharing_add', { hqj_li: 2, billNo: number }],
  mayDelete: { right: 'M02I3203', form, refused: '没有[删除案例分享]权限,请联系管理员' },
  asksToDelete: '确定删除此案例分享内容吗？',
  deletes: '/Share/SQLdelShareExamples',
})
