import type { Tag, TagGroup, TagSource } from '@/business/tags/tags'

/** The lists of shares share their choice of tags as long as one of them is open. */
export const tagsKeptAs = 'share_tags'

const oneGroup = (Item: Tag[] | null): TagGroup[] => [{ TagCode: '', TagName: '标签管理', Item }]

export const shareTags: TagSource = {
  request: { path: '/Share/getshareTag', method: 'GET' },
  groups: ({ list }: { list: Tag[] | null }) => oneGroup(list),
}

/** The same, with those marked that a share has: the server tells them by their names alone. */
export const tagsNamed = (names: string[]): TagSource => ({
  ...shareTags,
  groups: ({ list }: { list: Tag[] | null }) =>
    oneGroup((list ?? []).map((tag) => ({ ...tag, IsHas: names.includes(tag.TagName) }))),
})
