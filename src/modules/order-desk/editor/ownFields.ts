import { toast } from '@/host/toast'
import type { Row } from '@/kit/form/definition'
import { isTrue } from '@/kit/values'
import { sayWhy, tenant } from '@/server/request'
import type { OwnFieldKinds, OwnFieldsShown } from '../records'
import type { EditedLine } from './line'

interface OwnFieldsReply {
  torderUsed: OwnFieldKinds[] | null
  fColNameconfig: OwnFieldsShown[] | null
}
export interface OwnFieldsKnown {
  titles: OwnFieldKinds
  shown: OwnFieldsShown
}

/** What a business has made of the six fields that it may use as it likes. */
export async function readOwnFields(unwanted: AbortSignal): Promise<OwnFieldsKnown | undefined> {
  const reply = await tenant.post<OwnFieldsReply>('/Order/gettableUserDesc', { strtype: 'all' }, { unwanted })
  const titles = reply.ok && reply.data?.torderUsed?.[0]
  const shown = reply.ok && reply.data?.fColNameconfig?.[0]
  if (titles && shown) return { titles, shown }
  if (!reply.ok && !reply.failure) toast(`${reply.message}，请联系客服！`)
  else if (!reply.ok) sayWhy(reply)
}

/** The rows in which they are filled in. */
export const ownRows = ({ titles, shown }: OwnFieldsKnown): Row<EditedLine>[] =>
  ([1, 2, 3, 4, 5, 6] as const)
    .filter((number) => isTrue(shown[`fUserDescshow${number}`]))
    .map((number): Row<EditedLine> => {
      const label = titles[`fuserDesctitle${number}`] || `自定义${number}`
      const key = `fUserDesc${number}` as const
      const kind = titles[`fUserDescColType${number}`]
      if (kind === 'date') return { as: 'date', label, key }
      if (kind !== 'list') return { as: 'text', label, key }
      const request = { path: '/Order/gettableUserDesc', fields: { strtype: 'strColumns', strfid: number } }
      const from = { request, rows: 'tfUserDescColList', value: 'fUserDescColList', text: 'fUserDescColList' } as const
      return { as: 'option', label, key, from: { ...from, refusedAdds: '，没有可选择类' } }
    })
