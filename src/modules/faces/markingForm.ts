import { customerSources } from '@/business/lookup/customers'
import { callWindow, type Extras } from '@/host/windows'
import { part } from '@/kit/action/run'
import type { Filled, Group, Row } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { isTrue } from '@/kit/values'
import { sayWhy, tenant } from '@/server/request'
import { markingOn, stillFree } from './currentMarking'
import FaceVisits from './FaceVisits.vue'
import { changeNote, isStaff, kindIn, type MarkingForm, markingForm, markingOf } from './marking'
import type { Listed, Marking } from './records'
import { kindNames } from './rules'
import SimilarFaces from './SimilarFaces.vue'

const stages = ['未交房', '未装修', '正装修', '装修完']
const styles = [
  ...['简约风格', '后现代风格', '中式风格', '新中式风格', '地中海风格'],
  ...['美式风格', '简美风格', '欧式风格', '北欧风格', '其他风格'],
]

const customer: Row<MarkingForm>[] = [
  { as: 'text', label: '姓名', key: 'CustName', hint: '请输入客户的姓名', required: true },
  { as: 'text', label: '称呼', key: 'CustDesc', hint: '请输入客户称呼' },
  { as: 'phone', label: '手机', key: 'CustMob', hint: '请输入客户手机号' },
  { as: 'text', label: '微信', key: 'CustTel', hint: '请输入客户微信' },
  { as: 'option', label: '客户来源', key: 'CustFrom', from: customerSources },
  { as: 'option', label: '客户分类', key: 'CustGrade', from: ['重要', '意向', '潜在'], open: true },
  { as: 'number', label: '接待时长', key: 'FJDTime', unit: '分' },
  { as: 'text', label: '楼盘小区', key: 'FXQ', hint: '请输入楼盘小区' },
  {
    as: 'digits',
    label: '房产户型',
    key: 'FF',
    unit: '房',
    and: [
      { as: 'digits', label: '', key: 'FT', unit: '厅' },
      { as: 'number', label: '', key: 'FM2', unit: '平方' },
    ],
  },
  { as: 'option', label: '装修进度', key: 'FHouseStatus', hint: '请选择装修进度', from: stages },
  { as: 'option', label: '装修风格', key: 'FHouseStyle', hint: '请选择装修风格', from: styles },
  { as: 'text', label: '体验产品', key: 'FImportant2', hint: '请输入意向产品' },
  { as: 'text', label: '客户特征', key: 'FImportant1', hint: '请输入客户特征' },
  { as: 'text', label: '购买同伴', key: 'CustRelation', hint: '请输入购买同伴' },
]
const staff: Row<MarkingForm>[] = [
  { as: 'text', label: '姓名', key: 'staffCustName', hint: '请输入客户的姓名' },
  { as: 'text', label: '称呼', key: 'staffCustDesc', hint: '请输入客户称呼' },
  { as: 'phone', label: '手机', key: 'staffCustMob', hint: '请输入客户手机号' },
  { as: 'text', label: '微信', key: 'staffCustTel', hint: '请输入客户微信' },
]
const kind: Row<MarkingForm> = {
  as: 'option',
  label: '',
  key: 'kind',
  from: [kindNames.NEW, kindNames.OLD, kindNames.JOB],
  open: true,
}

function rowsOf(form: MarkingForm): Group<MarkingForm>[] {
  const isNew = !isTrue(form.face.isMarked)
  const who = customer.map((row) =>
    row.key === 'CustMob' && kindIn(form) === 'OLD' ? { ...row, required: true } : row,
  )
  return [
    ...(isNew ? [{ component: SimilarFaces }] : []),
    [kind, ...(isStaff(form) ? staff : (who as Row<MarkingForm>[]))],
    ...(isNew && !isStaff(form) ? [{ component: FaceVisits }] : []),
  ]
}

/** The marking is stored whatever becomes of the note about it. */
async function keepNote({ form }: Filled<MarkingForm>) {
  const reply = await tenant.post('/precustfollow/add', {
    fId: '',
    FPreCode: form.face.fPreCode,
    CustCode: form.former.CustCode,
    STime: form.opened,
    FollowType: '打标',
    Follow: changeNote(form),
    Anser: '',
    FSuggest: '',
    NextTime: '',
    followImages: '',
  })
  if (reply.failure) sayWhy(reply, '网络异常3！')
}

/** Says whose face a camera has seen. Each time it's a new record. */
export default documentForm<MarkingForm, Extras<'camare_details'>, Listed<Marking>>({
  title: () => '打标',
  load: ({ datacodeA }) => markingOn(datacodeA),
  start({ datacodeA, hqj_if }, loaded) {
    const former = loaded?.list?.[0]
    if (!former) return
    // A colleague may have found meanwhile that it's the face of somebody known.
    const face = { ...datacodeA, UserID: former.UserID || datacodeA.UserID }
    return markingForm(face, former, hqj_if === false)
  },
  rows: rowsOf,
  checks: [
    { stop: ({ form }) => !isStaff(form) && !form.CustName.trim() && '客户姓名不能为空' },
    part(stillFree, ({ form }) => form.face),
  ],
  save: ({ form }) => markingOf(form),
  saves: '提交',
  leaves: '取消',
  savesInTitle: '提交',
  lost: '网络异常2！',
  after: [{ does: keepNote }],
  tells({ form }, opener) {
    if (form.face.allchecked) callWindow('face_details', 'refresh')
    callWindow('personnel', 'pulldownRefresh')
    callWindow('face', 'pulldownRefresh')
    if (opener?.id !== 'face_details' && opener?.id !== 'face') opener?.call('refresh')
  },
})
