import { type Component, h } from 'vue'
import type { Tile } from '@/business/tiles/tiles'
import type { Opening } from '@/host/windows'
import Armchair from '~icons/ph/armchair-duotone'
import ChartBar from '~icons/ph/chart-bar-duotone'
import Chats from '~icons/ph/chats-duotone'
import ClipboardText from '~icons/ph/clipboard-text-duotone'
import Handshake from '~icons/ph/handshake-duotone'
import Notebook from '~icons/ph/notebook-duotone'
import Stamp from '~icons/ph/stamp-duotone'
import Tag from '~icons/ph/tag-duotone'
import Warehouse from '~icons/ph/warehouse-duotone'
import FormerHome from './FormerHome.vue'

export interface HomeTile {
  name: string
  icon: Component
  does: Tile
}

const tile = (name: string, icon: Component, opens: Opening, right?: string): HomeTile => ({
  name,
  icon,
  does: { opens, recheck: right === undefined ? undefined : { right, name } },
})
const reports = tile('日报', Notebook, ['daily'])
const orders = tile('订单', ClipboardText, ['order'], 'M04I00')
const products = tile('产品', Armchair, ['product'], 'M03I02')

export const second = () =>
  h(FormerHome, { tiles: [[reports, tile('意向', Handshake, ['customer_prelist']), orders, products]] })

export const first = () =>
  h(FormerHome, {
    registers: true,
    tiles: [
      [reports, tile('销售机会', Handshake, ['customer_prelist']), tile('标签', Tag, ['sign'])],
      [orders, tile('待审批', Stamp, ['pending']), tile('统计', ChartBar, ['saletotalreport'])],
      [tile('库存', Warehouse, ['inventory'], 'M05I09'), products, tile('销售问答', Chats, ['questions'])],
    ],
  })
