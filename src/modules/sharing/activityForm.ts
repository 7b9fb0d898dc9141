import type { Extras } from '@/host/windows'
import { textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { kept } from '@/kit/form/kept'
import { required } from '@/kit/form/required'
import type { ActivityShare, ShareReply } from './records'
import { asksForTags, carouselLimit, lostSave, type ShareForm, sharePictures, tagsOf, tellsOfShare } from './shareForm'

interface ActivityForm extends ShareForm {
  Activitydesc: string
  fAmount: string
  fBuyCount: string
  /** The customer activity that it belongs to. */
  fsno: string
  SizeImages: string
  stored?: ActivityShare
}

export default documentForm<ActivityForm, Extras<'ActivitySharing_add'>, ShareReply<ActivityShare> | undefined>({
  title: () => '活动分享',
  adds: ({ hqj_li }) => hqj_li === 1,
  load: ({ hqj_li, datacodeA: { billNo } }) =>
    hqj_li === 2 ? { path: '/Share/GetShareActivitiesItem', fields: { strbillno: billNo } } : undefined,
  start(extras, found) {
    if (extras.hqj_li === 1) {
      const { billNo, ActivityName, ...activity } = extras.datacodeA
      return {
        ...textsOf(activity, ['fAmount', 'fBuyCount']),
        billNo: '',
        Activitydesc: ActivityName,
        fsno: billNo,
        SizeImages: '',
        ...tagsOf([]),
      }
    }
    const share = found?.list?.[0]
    const { billNo, fsno } = extras.datacodeA
    return (
      share && {
        ...textsOf(share, ['Activitydesc', 'fAmount', 'fBuyCount']),
        billNo,
        fsno,
        SizeImages: share.fImages ?? '',
        stored: share,
        ...tagsOf(found?.tagItem),
      }
    )
  },
  missing: '该分享已被删除',
  rows: [
    [
      { as: 'text', label: '活动名称', key: 'Activitydesc', hint: '活动名称', wraps: true, required: true },
      { as: 'money', label: '活动金额', key: 'fAmount', hint: '请输入活动金额', required: true },
      { as: 'money', decimals: 0, label: '可预约次数', key: 'fBuyCount', hint: '请输入可预约次数' },
      { as: 'asked', label: '标签管理', key: 'tagNames', asks: asksForTags('shareActivities') },
    ],
  ],
  pictures: {
    ...sharePictures('活动分享'),
    areas: [
      {
        id: 'SizeImages',
        caption: '活动图片',
        note: '注：首张图片大小不得超过200K，最多可上传9张图片，图片宽度800px，文件大小不超过2M',
      },
    ],
    limits: [carouselLimit],
  },
  checks: [required('Activitydesc', '活动名称不能为空！！！'), required('fAmount', '活动金额不能为空！！！')],
  saves: '立即提交',
  save: ({ form: { billNo, Activitydesc, fBuyCount, fAmount, fsno, SizeImages: fImages, ftag, stored }, adds }) => {
    const share = { billNo, Activitydesc, fBuyCount, fAmount, fsno, fImages }
    const others = kept(stored, { fItemImages: '', CreateUser: null, CreateDate: null })
    return {
      path: adds ? '/Share/SQLAddShareActivities' : '/Share/SQLEditShareActivities',
      fields: { strShareActivitiesItem: JSON.stringify({ ...share, ...others, ftag }) },
    }
  },
  lost: lostSave,
  stays: 'edits',
  tells: tellsOfShare,
})
