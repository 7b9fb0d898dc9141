import { tenant } from '@/server/request'

interface Parameters {
  tSystemParamsList?: { fValue: string | number | null }[] | null
}

/** One of the switches that a business sets for all its staff, as text; nothing when it couldn't be read. */
export async function systemParameter(strfKey: string): Promise<string | undefined> {
  const reply = await tenant.post<Parameters | null>('/query/GetSysParameter', { strfKey })
  return reply.ok ? String(reply.data?.tSystemParamsList?.[0]?.fValue ?? '') : undefined
}
