import { records } from './business.ts'

/** What customers are marked with, in groups. */
export interface Tag {
  id: string
  name: string
  group: TagGroup
}

export interface TagGroup {
  id: string
  name: string
  /** Comes with the system and can't be deleted. */
  fixed: boolean
}

const groups: [id: string, name: string, fixed: boolean, tags: string][] = [
  ['T01', '客户类型', true, '刚需 改善 投资 民宿 样板间'],
  ['T02', '家庭成员', true, '有老人 有小孩 有宠物 新婚 独居'],
  ['T03', '喜好风格', false, '现代简约 奶油风 新中式 北欧 轻奢 日式'],
  ['T04', '关注点', false, '环保 价格 颜值 耐用 收纳 送货快'],
  ['T05', '预算', false, '三万以内 三到五万 五到十万 十万以上'],
]

export const tags = records<Tag>('tags', () =>
  groups.flatMap(([id, name, fixed, listed]) => {
    const group = { id, name, fixed }
    return listed
      .split(' ')
      .map((tag, index) => ({ id: `${id}${String(index + 1).padStart(2, '0')}`, name: tag, group }))
  }),
)
