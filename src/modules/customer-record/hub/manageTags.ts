import { chooseTags } from '@/business/tags/chooseTags'
import type { Tag } from '@/business/tags/tags'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import type { Action } from '@/kit/action/action'
import { sayWhy, tenant } from '@/server/request'
import type { Hub } from './hub'

/** The customer gets exactly the tags that were chosen; answers nothing where the server didn't take them. */
async function light(custcode: string, tags: Tag[], here: AppWindow) {
  const tagcodes = tags.map(({ TagCode }) => TagCode).join(',')
  const reply = await tenant.post('/tag/lightuptag', { custcode, tagcodes })
  // The page reads them anew, also where no reply says that they were taken.
  here.returns++
  if (!reply.ok) return sayWhy(reply)
  toast(reply.message)
  return true
}

const choose = ({ datacode: custcode }: Hub, here: AppWindow) =>
  chooseTags(here, {
    title: '管理标签',
    from: { request: { path: '/tag/getalllist2', method: 'GET', fields: { custcode } } },
    accept: (tags) => here.staysFor(light(custcode, tags, here)),
  })

export const manageTags: Action<Hub> = [{ guard: 1000 }, { does: choose }]
