import { brands } from '@/business/lookup/organisation'
import type { ProductRow } from '@/business/products/records'
import type { ListDefinition } from '@/kit/list/definition'
import { scanProduct } from '@/kit/scan/scanProduct'
import { temporaryStorage } from '@/phone/storage'
import { groupsKeptAs } from './groupFilter'

const paths = {
  normal: { list: '/query/getproductlist', label: '/query/GetProductListBarCode' },
  locked: { list: '/query/GetProductListLock', label: '/query/GetProductListLockBarCode' },
}

export const catalogue: ListDefinition<ProductRow, 'state' | 'strbrand' | 'strGroup'> = {
  title: '产品资料',
  key: 'Ffgcode',
  name: 'FfgName',
  searchHint: '请输入产品编号/产品名称',
  search: { as: 'row', keptAs: 'product_search', scan: scanProduct },
  pageSize: 7,
  request({ search, after, page, pageSize, filters: { state, strbrand, strGroup } }) {
    const isNormal = state === 'normal'
    const { list, label } = isNormal ? paths.normal : paths.locked
    // Normal products are asked for by POST after whatever is done on the page itself.
    const method = isNormal && after && after !== 'strGroup' ? undefined : 'GET'
    const timeout = 10_000
    return after === 'label'
      ? { path: label, method, fields: { query: search, pageIndex: page, pageSize }, timeout }
      : {
          path: list,
          method,
          fields: { query: search, pageindex: page, pagesize: pageSize, strbrand, strGroup },
          timeout,
        }
  },
  filters: [
    {
      sets: 'state',
      start: 'normal',
      options: [
        { label: '正常产品', value: 'normal' },
        { label: '锁定产品', value: 'locked' },
      ],
    },
    {
      sets: 'strbrand',
      start: '全部',
      as: 'picker',
      label: '品牌',
      // Products are found by the brand's name, not by its code.
      from: {
        ...brands,
        request: { path: '/query/GetBrandList' },
        value: 'ComName',
        first: { text: '全部', value: '全部' },
        refused: '',
        lost: '网络异常！异常代码 BarcodeList',
      },
    },
    {
      sets: 'strGroup',
      start: '',
      as: 'tags',
      label: '分组',
      keptAs: groupsKeptAs,
      opens: (searchTags) => ['productTagFilter', { searchTags }],
    },
  ],
  card: [],
  none: '没有找到产品',
  opens: ({ Ffgcode }) => ['productDetails', { ffgcode: Ffgcode }],
  add: [
    { guard: 1000 },
    { right: 'M03I02I01', form: 'FrmProduct', refused: '没有[添加产品资料]权限,请联系管理员' },
    { open: ({ reply }) => ['product_add', { hqj_li: false, fPchsUP: reply.fPchsUP }] },
  ],
  leaving: () => temporaryStorage.set(groupsKeptAs, ''),
}
