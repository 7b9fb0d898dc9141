import { warehouses } from '@/business/lookup/organisation'
import type { ListDefinition } from '@/kit/list/definition'
import { scanProduct } from '@/kit/scan/scanProduct'
import type { CustomStock, ProductStock } from './records'

export type StockedRow = ProductStock | CustomStock
export const isCustom = (row: StockedRow): row is CustomStock => 'Rowid' in row

const paths = {
  regular: { list: '/query/getstocklist', label: '/query/GetStockListBarCode' },
  custom: { list: '/QueryInventory/GetCustStoreList', label: '/QueryInventory/GetCustStoreListBarCode' },
}

export const stockList: ListDefinition<StockedRow, 'kind' | 'strstoreCode'> = {
  title: '库存',
  key: (row) => (isCustom(row) ? row.Rowid : row.Ffgcode),
  name: 'FfgName',
  searchHint: '请输入产品编号/产品名称',
  search: { as: 'row', per: 'kind', keptAs: 'product_search', scan: scanProduct },
  pageSize: 7,
  request({ search, after, page, pageSize, filters: { kind, strstoreCode } }) {
    const isRegular = kind === 'regular'
    const isLabel = after === 'label'
    const { list, label } = isRegular ? paths.regular : paths.custom
    // Each endpoint spells these names in its own way.
    const pages =
      isRegular && !isLabel ? { pageindex: page, pagesize: pageSize } : { pageIndex: page, pageSize: pageSize }
    return {
      path: isLabel ? label : list,
      method: 'GET',
      fields: { [isRegular ? 'query' : 'strquery']: search, ...pages, strstoreCode },
      timeout: 10_000,
    }
  },
  filters: [
    {
      sets: 'kind',
      start: 'regular',
      options: [
        { label: '常规库存', value: 'regular' },
        { label: '定制库存', value: 'custom' },
      ],
    },
    {
      sets: 'strstoreCode',
      start: '',
      as: 'picker',
      inTitle: true,
      label: '仓库',
      from: {
        ...warehouses,
        request: { path: '/query/GetStoreList', method: 'GET' },
        first: { text: '全部', value: '' },
      },
    },
  ],
  card: [],
  none: '暂无数据哦~',
  acts: ({ filters: { kind, strstoreCode } }) =>
    kind === 'regular'
      ? [{ guard: 1000 }, { open: ({ Ffgcode }) => ['inventory_Details', { ffgcode: Ffgcode, strstoreCode }] }]
      : undefined,
}
