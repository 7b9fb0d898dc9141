import { type Component, h } from 'vue'
import type { Extras } from '@/host/windows'
import type { ListDefinition } from '@/kit/list/definition'
import { lostAs } from '@/server/request'
import ServerList from './ServerList.vue'

type Definition<R, Sets extends string> = Omit<
  ListDefinition<R, Sets, Extras<'ZWInsiderCRM_branch'>>,
  'filters' | 'lost'
>

/** What a firm's own server tells. It may be switched off: the page then says how the connection got lost. */
export function serverList<R, Sets extends string = never>(own: Definition<R, Sets>): Component {
  const definition = { ...own, filters: [], lost: lostAs }
  return () => h(ServerList as Component, { definition })
}
