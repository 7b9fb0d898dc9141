import { callWindow, type Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import { documentForm } from '@/kit/form/documentForm'
import type { BusinessCard } from './card'

/** The field of the pictures bears the name under which they go up. */
type CardForm = Omit<BusinessCard, 'fProfile' | 'fImages'> & { fProfile: string; Images: string }

/** What somebody writes on their card themselves: the signature and the pictures. */
export default documentForm<CardForm, Extras<'MyBusinessCard_add'>>({
  title: () => '添加我的名片',
  adds: () => false,
  start({ datacodeA: { list } }) {
    const [card] = list ?? []
    return card && { ...card, fProfile: card.fProfile ?? '', Images: card.fImages ?? '' }
  },
  facts: [
    field('姓名', 'staffName'),
    field('电话', 'StaffTel'),
    field('职位', 'job'),
    field('微信号', 'StaffQQ'),
    field('公司部门', 'comname', { wide: true }),
    field('地址', 'ComAddress', { wide: true }),
  ],
  rows: [[{ as: 'area', label: '个性签名', key: 'fProfile', hint: '请输入个性签名' }]],
  pictures: {
    upload: '/upfileload/UploadImg3',
    purpose: { camera: '用于拍照上传账号头像', gallery: '用于相册选择图片上传账号头像' },
    most: 9,
    areas: [{ id: 'Images', caption: '相关图片', note: '单次上传最多九张图片' }],
    limits: [{ most: 9, counts: 'new', says: '单次上传照片不能大于9张！' }],
  },
  saves: '立即提交',
  save: ({ form: { fProfile, Images } }) => ({
    path: '/StaffData/SQLEditBusinessCard',
    fields: { strProfile: fProfile, strfImages: Images },
  }),
  tells() {
    callWindow('MyBusinessCard', 'refresh')
    callWindow('center', 'refresh')
  },
})
