import ActivityPage from './ActivityPage.vue'
import { type ActivityRow, type ActivityShare, addressesIn } from './records'
import { shareDetail } from './shareDetail'

const form = 'frmshareActivities'

export default shareDetail<ActivityRow, ActivityShare>({
  title: '活动分享详情',
  name: ({ Activitydesc }) => Activitydesc,
  read: '/Share/GetShareActivitiesItem',
  page: ActivityPage,
  shares: ({ Activitydesc, fAmount, fImages }) => ({
    words: { name: Activitydesc, price: fAmount },
    picture: addressesIn(fImages)[0] ?? '',
    page: 'pages/work/ActivitySharing_details',
    purpose: '用于活动展示或宣传',
    // What is sent of an activity is counted under a product's name.
    records: { path: '/Share/getShareRecordsitemActivities', field: 'strShareffgItem', saysRefusal: true },
  }),
  mayEdit: { right: 'M02I3102', form, refused: '没有[修改活动分享]权限,请联系管理员' },
  edits: (_, row) => ['ActivitySharing_add', { datacodeA: row, hqj_li: 2 }],
  mayDelete: { right: 'M02I3103', form, refused: '没有[删除活动分享]权限,请联系管理员' },
  asksToDelete: '确定删除此活动分享内容吗？',
  deletes: '/Share/SQLdelShareActivities',
})
