import { type Request, send, tenant } from '@/server/request'

export interface ParameterReply {
  tSystemParamsList?: { fValue: string | number | null }[] | null
}

export const parameterRequest = (strfKey: string): Request => ({ path: '/query/GetSysParameter', fields: { strfKey } })
export const parameterIn = (reply: ParameterReply | null) => String(reply?.tSystemParamsList?.[0]?.fValue ?? '')

/** The same for lines of orders and daily reports, which ask in a spelling of their own. */
export const readParameter = (strfKey: string, unwanted?: AbortSignal) =>
  tenant.get<ParameterReply | null>('/Query/GetSysParameter', { strfKey }, { unwanted })

/** One of the switches that a business sets for all its staff, as text; nothing when it couldn't be read. */
export async function systemParameter(strfKey: string): Promise<string | undefined> {
  const reply = await send<ParameterReply | null>(parameterRequest(strfKey))
  return reply.ok ? parameterIn(reply.data) : undefined
}
