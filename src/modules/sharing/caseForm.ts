import type { Extras } from '@/host/windows'
import { type Row, type Sheet, textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { kept } from '@/kit/form/kept'
import { required } from '@/kit/form/required'
import type { Attachments } from '@/kit/pictures/attachments'
import { type CaseReply, type CaseShare, type Place, places } from './records'
import { asksForTags, lostSave, type ShareForm, sharePictures, tagsOf, tellsOfShare } from './shareForm'

const words = [
  'fTitle',
  'fTitledesc',
  'fTitledesc1',
  'fTitledesc2',
  'fsjsName',
  'fContactPerson',
  'fContactMobile',
] as const

type CaseForm = ShareForm & { stored?: CaseShare } & Record<
    (typeof words)[number] | 'SizeImages' | `fTitle${Place}` | `fcontent${Place}` | `HouseImages${Place}`,
    string
  >

const start = (found?: CaseReply): CaseForm | undefined => {
  const [share, sections] = [found?.list?.[0], found?.Item?.[0]]
  if (found && !share) return
  const parts = places.flatMap((place) => [
    [`fTitle${place}`, sections?.[`fTitle${place}`] ?? ''],
    [`fcontent${place}`, sections?.[`fcontent${place}`] ?? ''],
    [`HouseImages${place}`, sections?.[`fImages${place}`] ?? ''],
  ])
  return {
    ...Object.fromEntries([...words.map((word) => [word, '']), ...parts]),
    ...(share && textsOf(share, [...words])),
    billNo: share?.billNo ?? '',
    SizeImages: share?.fImages ?? '',
    stored: share,
    ...tagsOf(found?.tagItem),
  }
}

/** The record as it travels: its keys keep their order. */
const sent = (form: CaseForm) => ({
  billNo: form.billNo,
  fTitle: form.fTitle,
  fImages: form.SizeImages,
  fTitledesc: form.fTitledesc,
  fTitledesc1: form.fTitledesc1,
  fTitledesc2: form.fTitledesc2,
  fsjsName: form.fsjsName,
  fContactPerson: form.fContactPerson,
  fContactMobile: form.fContactMobile,
  ...Object.fromEntries(
    places.flatMap((place) => [
      [`fTitle${place}`, form[`fTitle${place}`]],
      [`fcontent${place}`, form[`fcontent${place}`]],
      [`fImages${place}`, form[`HouseImages${place}`]],
    ]),
  ),
  ...kept(form.stored, { CreateUser: null, CreateDate: null }),
  ftag: form.ftag,
})

/** Sections that are filled are there, and the next one: eight empty ones would be a wall. */
const isThere = (place: Place) => (form: CaseForm, attachments?: Attachments) =>
  place === 1 ||
  places.some(
    (other) =>
      other >= place - 1 &&
      (form[`fTitle${other}`] ||
        form[`fcontent${other}`] ||
        attachments?.pictures.some(({ area }) => area === `HouseImages${other}`)),
  )

const section = (place: Place): Sheet<CaseForm> => {
  const when = isThere(place)
  const rows: Row<CaseForm>[] = [
    { as: 'text', label: `案例详情图片标题${place}`, key: `fTitle${place}`, hint: '请输入案例名称', wraps: true, when },
    { as: 'pictures', label: `案例详情图片${place}`, key: `HouseImages${place}`, when },
    { as: 'area', label: `图片文本介绍${place}`, key: `fcontent${place}`, when },
  ]
  return { rows }
}

export default documentForm<CaseForm, Extras<'CaseSharing_add'>, CaseReply | undefined>({
  title: () => '设置案例分享内容',
  adds: ({ hqj_li }) => hqj_li === 1,
  load: (extras) =>
    extras.hqj_li === 2 ? { path: '/Share/GetShareExamplesItem', fields: { strbillno: extras.billNo } } : undefined,
  start: (_, found) => start(found),
  missing: '该分享已被删除',
  rows: [
    [
      {
        as: 'text',
        label: '案例名称',
        key: 'fTitle',
        hint: '请输入案例名称',
        leads: true,
        wraps: true,
        required: true,
      },
      { as: 'asked', label: '标签管理', key: 'tagNames', asks: asksForTags('shareExamples') },
    ],
    'pictures',
    [
      { as: 'text', label: '设计师', key: 'fsjsName', hint: '请输入设计师' },
      { as: 'text', label: '案例名称', key: 'fTitledesc', hint: '请输入案例名称' },
      { as: 'text', label: '地址', key: 'fTitledesc1', hint: '请输入地址' },
      { as: 'text', label: '户型', key: 'fTitledesc2', hint: '请输入户型' },
      { as: 'text', label: '联系人', key: 'fContactPerson', hint: '请输入联系人' },
      { as: 'digits', label: '联系人电话', key: 'fContactMobile', hint: '请输入联系人电话' },
    ],
    ...places.map(section),
  ],
  pictures: {
    ...sharePictures('案例分享'),
    areas: [
      {
        id: 'SizeImages',
        caption: '图片轮播图',
        note: '注：首张图片大小不得超过200K，最多可上传9张图片,图片宽高比为4:3 推荐800px*600px最佳',
      },
      ...places.map((place) => ({
        id: `HouseImages${place}` as const,
        caption: `案例详情图片${place}`,
        note: '注：最多可上传9张图片，图片宽度700px，文件大小不超过2M',
      })),
    ],
  },
  checks: [required('fTitle', '案例标题不能为空！！！')],
  saves: '提交',
  save: ({ form, adds }) => ({
    path: adds ? '/Share/SQLAddShareExamples' : '/Share/SQLEditShareExamples',
    fields: { strShareExamplesItem: JSON.stringify(sent(form)) },
  }),
  lost: lostSave,
  stays: 'edits',
  tells: tellsOfShare,
})
