import type { Extras } from '@/host/windows'
import { type FormDefinition, textsOf } from '@/kit/form/definition'
import { kept } from '@/kit/form/kept'
import { required } from '@/kit/form/required'
import type { ProductShare, ShareReply } from './records'
import {
  asksForTags,
  carouselLimit,
  detailLimit,
  lostSave,
  type ShareForm,
  sharePictures,
  tagsOf,
  tellsOfShare,
} from './shareForm'

export interface ProductForm extends ShareForm {
  ffgcode: string
  ffgname: string
  fBuyCount: string
  SellingUp: string
  MarketUp: string
  SizeImages: string
  HouseImages: string
  /** The share that the product has already. */
  share?: ProductShare
}

const texts = ['ffgcode', 'ffgname', 'fBuyCount', 'SellingUp', 'MarketUp'] as const

/** Here the server takes the product's code for the number of its share. */
const shareOf = (ffgcode: string) => ({ path: '/Share/GetShareffgItem', fields: { strbillno: ffgcode } })

/** A product has one share: this finds it and changes it, or makes the first. */
export const productForm: FormDefinition<ProductForm, Extras<'ShareProducts'>, ShareReply<ProductShare>> = {
  title: (adds) => (adds ? '设置产品分享内容' : '修改产品分享内容'),
  adds: (_, found) => !found?.list?.length,
  load: ({ datacodeA: { ffgcode } }) => shareOf(ffgcode),
  start({ datacodeA: { ffgcode, ffgName: ffgname = '' } }, found) {
    const share = found?.list?.[0]
    const known = share ?? { ffgcode, ffgname, fBuyCount: '', SellingUp: '', MarketUp: '' }
    return {
      ...textsOf(known, [...texts]),
      billNo: share?.billNo ?? '',
      SizeImages: share?.fImages ?? '',
      HouseImages: share?.fItemImages ?? '',
      share,
      ...tagsOf(found?.tagItem),
    }
  },
  rows: [
    [
      {
        as: 'text',
        label: '产品名称',
        key: 'ffgname',
        hint: '请输入产品名称',
        leads: true,
        wraps: true,
        required: true,
      },
      { as: 'money', label: '售价', key: 'SellingUp', hint: '输入当前售价', unit: '元' },
      { as: 'money', label: '原价', key: 'MarketUp', hint: '输入原价', unit: '元' },
      { as: 'digits', label: '可购买次数', key: 'fBuyCount', hint: '请输入购买次数' },
      { as: 'asked', label: '标签管理', key: 'tagNames', asks: asksForTags('shareffg') },
    ],
  ],
  pictures: {
    ...sharePictures('产品分享'),
    areas: [
      {
        id: 'SizeImages',
        caption: '头部轮播图',
        note: '注：首张图片大小不得超过200K，最多可上传9张图片,图片宽高比为4:3 推荐800px*600px最佳',
      },
      {
        id: 'HouseImages',
        caption: '商品详情图片',
        note: '注：最多可上传9张图片，图片宽度700px，文件大小不超过2M',
      },
    ],
    limits: [carouselLimit, detailLimit],
  },
  checks: [required('ffgname', '产品名称不能为空！！！')],
  save({ form, adds }) {
    const share = {
      billNo: form.billNo,
      ffgCode: form.ffgcode,
      ffgname: form.ffgname,
      fBuyCount: form.fBuyCount,
      ...kept(form.share, { ffgdesc: '' }),
      SellingUp: form.SellingUp,
      MarketUp: form.MarketUp,
      fImages: form.SizeImages,
      fItemImages: form.HouseImages,
      ...kept(form.share, { CreateUser: null, CreateDate: null }),
      ftag: form.ftag,
    }
    return {
      path: adds ? '/Share/SQLAddShareffg' : '/Share/SQLEditShareffg',
      fields: { strShareffgItem: JSON.stringify(share) },
    }
  },
  readsAgain: {
    request: ({ form: { ffgcode } }) => shareOf(ffgcode),
    fills: ({ list }: ShareReply<ProductShare>) => list?.[0] && { billNo: list[0].billNo, share: list[0] },
  },
  lost: lostSave,
  stays: 'edits',
  tells: tellsOfShare,
}
