import { type ParameterReply, readParameter } from '@/business/lookup/systemParameter'
import { open } from '@/host/windows'
import type { Action, Step } from '@/kit/action/action'
import { type Reply, sayWhy, send } from '@/server/request'
import { type FormLayout, reportNumbered } from './records'

/** The day to write about, and its report where there is one. */
export interface Day {
  dataid?: number
  datadate: string
}

const mayWrite = (right: string, what: string): Step<unknown> => ({
  right,
  form: 'FrmMDIMain',
  refused: `没有${what}日报权限,请联系管理员`,
  lost: '网络异常！',
})

/** The tenant decides whether reports have all counts or only a few. */
const whichForm = () => readParameter('sysSKDailyCustFrom')

async function openForm(day: Day, reply: Reply<ParameterReply | null>, setUp?: Reply<FormLayout[] | null>) {
  if (reply.failure) return sayWhy(reply)
  const parameter = reply.ok ? reply.data?.tSystemParamsList?.[0] : undefined
  if (!parameter) return
  if (Number(parameter.fValue) === 0) return open(['daily_add', day])
  if (setUp && !setUp.ok) sayWhy(setUp)
  if (setUp?.failure) return
  await open(['daily_addCustFrom', { ...day, layout: setUp?.ok ? setUp.data?.[0] : undefined }])
}

export function writeReport({ dataid }: Day): Action<Day> {
  // All is asked for at once: nobody waits for one after the other, and no count comes late and moves the others.
  const form = whichForm()
  const setUp = dataid ? undefined : send<FormLayout[] | null>(reportNumbered(-1))
  return [
    { guard: 1000 },
    dataid ? mayWrite('M04I023I02', '修改') : mayWrite('M04I023I01', '添加'),
    { does: async (day) => openForm(day, await form, await setUp) },
  ]
}
