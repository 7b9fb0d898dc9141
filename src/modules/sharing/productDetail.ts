import ProductPage from './ProductPage.vue'
import { addressesIn, type ProductRow, type ProductShare } from './records'
import { shareDetail } from './shareDetail'

const form = 'frmshareffg'

export default shareDetail<ProductRow, ProductShare>({
  title: '产品分享详情',
  name: ({ ffgname }) => ffgname,
  read: '/Share/GetShareffgItem',
  page: ProductPage,
  shares: ({ ffgname, SellingUp, MarketUp, fImages }) => ({
    words: { name: ffgname, price: SellingUp, before: MarketUp },
    picture: addressesIn(fImages)[0] ?? '',
    onWhite: true,
    page: 'pages/work/share_case_details',
    purpose: '用于产品展示或宣传',
    records: { path: '/Share/getShareRecordsitem', field: 'strShareffgItem' },
  }),
  mayEdit: { right: 'M02I3002', form, refused: '没有[修改产品分享]权限,请联系管理员' },
  edits: ({ master }) => ['ShareProducts', { datacodeA: master }],
  mayDelete: { right: 'M02I3003', form, refused: '没有[删除产品分享]权限,请联系管理员' },
  asksToDelete: '确定删除此产品分享内容吗？',
  deletes: '/Share/SQLdelShareffg',
})
