import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import type { Loaded } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { fillSlot } from '@/kit/pictures/slots'
import { replacePicture } from '@/kit/pictures/steady'
import { photoAddress } from '@/server/session'
import Camera from '~icons/ph/camera'
import Pencil from '~icons/ph/pencil-simple'
import Share from '~icons/ph/share-fat'
import ProductHead from './ProductHead.vue'
import type { ProductMaster } from './records'

interface Reply {
  detail: ProductMaster[] | null
}
type Doc = Loaded<ProductMaster, Reply>

const mayChange: Action<Doc> = [
  { guard: 1000 },
  { right: 'M03I02I02', form: 'FrmProduct', refused: '没有[添加产品资料]权限,请联系管理员' },
]

export default documentDetail<ProductMaster, Reply>({
  title: '产品详情',
  number: 'ffgcode',
  load: (ffgcode) => ({ path: '/Query/GetProductDetail', method: 'GET', fields: { ffgcode } }),
  master: ({ detail }) => detail?.[0],
  none: '没有找到该产品',
  lead: ProductHead,
  fields: [
    field('品牌', 'fBrandCode'),
    field('颜色', 'fclrName'),
    field('规格', 'ffgDesc'),
    field('材质', 'fRmTypeName'),
    field('产品组', 'fGroupName'),
    field('风格', 'fKitName'),
    field('单位', 'fUnit'),
    field('包件数', 'ffgpackpcs'),
    field('说明', 'fdescNote', { wide: true }),
    field('备注', 'fRemark', { wide: true }),
  ],
  buttons: [
    {
      text: '上传图片',
      icon: Camera,
      does: [
        ...mayChange,
        {
          async does({ number }, here) {
            const address = await fillSlot({ here }, number, '产品详情', {
              route: { upload: '/upfileload/UploadProductImg' },
            })
            if (address) replacePicture(photoAddress(number), address)
          },
        },
      ],
    },
    {
      text: '修改',
      icon: Pencil,
      does: [
        ...mayChange,
        {
          edit: ({ master }) => ['product_add', { hqj_li: true, datacodeA: master, fPchsUP: master.bfPchsUP }],
        },
      ],
    },
  ],
  main: {
    text: '分享',
    icon: Share,
    does: [
      { right: 'M02I3001', form: 'frmshareffg', refused: '没有[添加产品分享]权限,请联系管理员' },
      { open: ({ master }) => ['ShareProducts', { datacodeA: master }] },
    ],
  },
  leaving: () => undefined,
})
