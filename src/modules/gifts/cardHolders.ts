import { field } from '@/kit/card/field'
import type { FieldChooser } from '@/kit/form/chooser'
import { joined } from '@/kit/values'
import { sayWhy, tenant } from '@/server/request'
import type { ExchangeForm } from './exchangeForm'
import type { CardHolder, PointsCustomer } from './records'

/** Holders of a VIP card by its number or their mobile one; whoever is chosen comes with their points. */
export const cardHolders = (strcust: string): FieldChooser<CardHolder, ExchangeForm> => ({
  title: 'VIP卡基本资料',
  request: () => ({ path: '/CustPointsChange/getcustVIPlist', fields: { strcust } }),
  card: [
    field('客户名称', ({ CustName, CustMob }) => joined`${CustName}（${CustMob}）`),
    field('分店', 'comName'),
    field('VIP卡号', 'hCardID'),
    field('客户代号', 'CustCode'),
  ],
  lastTapCounts: true,
  noneSays: '请选择客户',
  guard: 500,
  async fills({ CustCode }) {
    const reply = await tenant.post<{ list: PointsCustomer[] | null }>('/CustPointsChange/getcustVIPinfobycustcode', {
      strcustcode: CustCode,
    })
    const customer = reply.ok ? reply.data?.list?.[0] : undefined
    if (!reply.ok) sayWhy(reply)
    return customer && { customer }
  },
})
