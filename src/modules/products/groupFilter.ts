import { tagFilter } from '@/business/tags/tagFilter'
import type { TagGroup } from '@/business/tags/tags'
import type { ProductGroup } from './records'

export const groupsKeptAs = 'product_tags'

/** The groups by which the catalogue is narrowed. */
export default tagFilter({
  request: { path: '/product/GetGroupCode' },
  groups: ({ detail }: { detail: ProductGroup[] | null }): TagGroup[] => [
    {
      TagCode: '',
      TagName: '产品分组',
      Item: (detail ?? []).map(({ fgroupcode, fgroupname }) => ({ TagCode: fgroupcode, TagName: fgroupname })),
    },
  ],
  keptAs: groupsKeptAs,
})
