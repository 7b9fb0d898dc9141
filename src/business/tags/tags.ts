import type { Request } from '@/server/request'

/** What a customer, a product or a share is marked with. */
export interface Tag {
  TagCode: string
  TagName: string
  /** Comes with the system: nobody deletes it. */
  IsSys?: boolean
  /** Whoever the tags were asked for has it. */
  IsHas?: boolean
}

export interface TagGroup {
  TagCode: string
  TagName: string
  Item: Tag[] | null
}

/** Where tags come from. */
export interface TagSource {
  request: Request
  /** The groups in the reply, where it isn't the groups themselves. */
  groups?: (reply: never) => TagGroup[]
}

export const customerTags: TagSource = { request: { path: '/tag/getalllist', method: 'GET' } }
