import { chooseTags } from '@/business/tags/chooseTags'
import type { Tag } from '@/business/tags/tags'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import type { Fills } from '@/kit/form/definition'
import type { PictureAreas } from '@/kit/pictures/attachments'
import { sayWhy, tenant } from '@/server/request'
import type { ShareTag } from './records'
import { shareTags, tagsNamed } from './tags'

/** What the forms of all shares hold. */
export interface ShareForm {
  /** Empty as long as the share is new. */
  billNo: string
  tagNames: string
  /** The codes of a new share's tags. Those of a stored one are changed at once, and its save leaves them alone. */
  ftag: string
}

export const tagsOf = (tagItem: ShareTag[] | null | undefined) => ({
  tagNames: (tagItem ?? []).map(({ shareTagName }) => shareTagName).join(','),
  ftag: '',
})

const joined = (tags: Tag[], key: 'TagCode' | 'TagName') => tags.map((tag) => tag[key]).join(',')

async function changeTags(strtype: string, strbillno: string, tags: Tag[]) {
  const reply = await tenant.post('/Share/LightUpshareTag', { strtype, strbillno, strfTag: joined(tags, 'TagCode') })
  if (reply.ok) toast(reply.message)
  else sayWhy(reply)
  return reply.ok ? { tagNames: joined(tags, 'TagName') } : undefined
}

/** Lets the person choose the tags of a share, whose kind the server calls `strtype`. */
export const asksForTags = (strtype: string) => async (form: ShareForm, here: AppWindow) => {
  const { billNo, tagNames, ftag } = form
  const chosen = await chooseTags<Fills<ShareForm>>(here, {
    title: '标签管理',
    from: billNo ? tagsNamed(tagNames.split(',')) : shareTags,
    marked: !billNo && ftag ? ftag.split(',') : undefined,
    accept: (tags) =>
      billNo
        ? here.staysFor(changeTags(strtype, billNo, tags))
        : { tagNames: joined(tags, 'TagName'), ftag: joined(tags, 'TagCode') },
  })
  if (!billNo) return chosen
  // What is stored already is no input that back would have to ask about.
  Object.assign(form, chosen)
}

/** How they take pictures: better than other forms, since customers look at them, and as large as a phone shows them. */
export const sharePictures = (subject: string): Omit<PictureAreas, 'areas' | 'limits'> => ({
  upload: '/upfileload/UploadImg3',
  quality: 80,
  longest: 1600,
  most: 9,
  purpose: { camera: `用于拍照上传${subject}相关图片`, gallery: `用于相册上传${subject}相关图片` },
})

/** What has opened the form shows the share as it is now. */
export const tellsOfShare = (_: unknown, opener?: AppWindow) => opener?.call('refresh')

export const lostSave = '接口调用数据失败，请联系管理员！'

const most = 9
/** So many new pictures go up with one save; those that are there already don't count. */
export const carouselLimit = {
  most,
  counts: 'new',
  area: 'SizeImages',
  says: '轮播图单次上传数量不能大于9张！',
} as const
export const detailLimit = {
  most,
  counts: 'new',
  area: 'HouseImages',
  says: '详情图单次上传数量不能大于9张！',
} as const
