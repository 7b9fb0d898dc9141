/*
 * Lists tags by group, and adds or deletes them. `told` builds both listings from the shared
 * `tags` rows at each request, so a change shows in the next one. Customers hold the tag objects
 * themselves, which is why a deletion has to touch both collections.
 */
import type { TagGroup } from '../../../src/business/tags/tags.ts'
import type { Business } from '../../business/business.ts'
import { customers } from '../../business/customers.ts'
import { tags } from '../../business/tags.ts'
import { type Endpoint, get, ok, post, refused } from '../../http/endpoints.ts'

/** The tags of customers, and their maintenance. */
export function endpoints({ all }: Business): Endpoint[] {
  // Groups are known only through their tags, so one without any tag is neither listed nor open to
  // additions.
  const groups = () => [...new Set(all(tags).map(({ group }) => group))]
  /** All groups; for a customer, with what they are marked with. */
  const told = (code?: string): TagGroup[] => {
    // Either of a customer's numbers will do. If no customer matches, `IsHas` is false for each
    // tag.
    const customer = all(customers).find(({ id, opportunity }) => code === id || code === opportunity)
    return groups().map((group) => ({
      TagCode: group.id,
      TagName: group.name,
      Item: all(tags)
        .filter((tag) => tag.group === group)
        .map((tag) => ({
          TagCode: tag.id,
          TagName: tag.name,
          IsSys: group.fixed,
          IsHas: customer?.tags.includes(tag) ?? false,
        })),
    }))
  }
  return [
    get('/tag/getalllist', [], () => ok(told())),
    get('/tag/getalllist2', ['custcode'], ({ custcode }) => ok(told(custcode))),
    post('/tag/addtag', ['tagname', 'parentcode'], ({ tagname, parentcode }) => {
      const group = groups().find(({ id }) => id === parentcode)
      if (!group) return refused('标签分组不存在！')
      // A name has to be unique across all groups, not just within the chosen one.
      if (all(tags).some(({ name }) => name === tagname)) return refused(`标签[${tagname}]已存在！`)
      const id = `${group.id}${String(all(tags).length + 1).padStart(2, '0')}`
      all(tags).push({ id, name: tagname, group })
      return ok({ TagCode: id }, '添加标签成功！')
    }),
    post('/tag/deletetag', ['tagcode'], ({ tagcode }) => {
      const at = all(tags).findIndex(({ id }) => id === tagcode)
      // An unknown code gives index -1, where an array has nothing. The refusal below has to come
      // before `splice`, which would take -1 for the last row.
      const tag = all(tags)[at]
      if (!tag) return refused('该标签不存在！')
      if (tag.group.fixed) return refused('系统标签，不能删除！')
      all(tags).splice(at, 1)
      for (const customer of all(customers)) customer.tags = customer.tags.filter((one) => one !== tag)
      return ok(null, '删除标签成功！')
    }),
  ]
}
