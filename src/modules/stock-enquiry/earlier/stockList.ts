/*
 * Describes an earlier list of stock by product and colour. The usable amount is worked out on the
 * card: 5 in the main store plus 3 in the branches less 2 ordered gives 6, or "6(张)" where a unit
 * is known.
 */
import { field } from '@/kit/card/field'
import { documentList } from '@/kit/list/documentList'
import { joined } from '@/kit/values'
import type { ColourStock } from '../records'

export default documentList<ColourStock, never>({
  title: '库存',
  // One product has a row for each colour, so its code alone would not tell the rows apart.
  key: ({ Ffgcode, FClrName }) => `${Ffgcode}/${FClrName}`,
  searchHint: '请输入产品编号/产品名称',
  search: { as: 'row', keptAs: 'product_search' },
  pageSize: 7,
  // Renames the list's search, page and page size to the fields this path takes.
  request: ({ search, page, pageSize }) => ({
    path: '/query/getstocklist2',
    method: 'GET',
    fields: { query: search, pageindex: page, pagesize: pageSize },
  }),
  filters: [],
  card: [
    field('', ({ FfgName, Ffgcode }) => joined`${FfgName}(${Ffgcode})`),
    field('颜色', 'FClrName'),
    field('品牌', 'ComName2'),
    field('规格', 'FfgDesc', { wide: true }),
    field('主库数量', 'FComQty'),
    field('店库数量', 'FBranchQty'),
    field('常规未发', 'FOrderQty'),
    field('定制未发', 'FCustQty'),
    field('主库已留', 'FZKLockQty'),
    field('店库已留', 'FDKLockQty'),
    field('采购未收', 'FPchsQty'),
    field('定制未收', 'FCustPchsQty'),
    field(
      '库存可用数',
      ({ FComQty, FBranchQty, FOrderQty, FUnit }) =>
        Number(FComQty) + Number(FBranchQty) - Number(FOrderQty) + (FUnit ? `(${FUnit})` : ''),
      { wide: true, look: 'strong' },
    ),
  ],
})
