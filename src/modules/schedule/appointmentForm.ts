import type { Extras } from '@/host/windows'
import { dayOf, getDateTimeByFmt, hs, now } from '@/kit/dates'
import { saysSame } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { required } from '@/kit/form/required'
import { rowsIn } from '@/kit/values'
import type { ScheduleItem } from './records'

interface Appointment {
  name: string
  place: string
  phone: string
  title: string
  begintime: string
  endtime: string
  remindtime: string
  remarks: string
}

const stored = (item: ScheduleItem): Appointment => ({
  name: item.Name,
  place: item.Place ?? '',
  phone: item.Phone,
  title: item.Title,
  begintime: getDateTimeByFmt(item.BeginTime),
  endtime: getDateTimeByFmt(item.EndTime),
  remindtime: getDateTimeByFmt(item.RemindTime),
  remarks: item.Remarks ?? '',
})

function planned(): Appointment {
  const time = now() + hs()
  return { name: '', place: '', phone: '', title: '', begintime: time, endtime: time, remindtime: time, remarks: '' }
}

export default documentForm<Appointment & { id: string }, Extras<'task_add'>, ScheduleItem[]>({
  title: (adds) => (adds ? '添加日程' : '修改日程'),
  adds: ({ dataid }) => !dataid,
  load: ({ dataid: id }) => (id ? { path: '/schedule/getdetail', method: 'GET', fields: { id } } : undefined),
  start({ dataid }, loaded) {
    if (!dataid) return { id: '', ...planned() }
    const [item] = loaded ?? []
    return item && { id: String(dataid), ...stored(item) }
  },
  rows: [
    [
      { label: '客户姓名', key: 'name', as: 'text', leads: true, required: true, hint: '请输入客户姓名' },
      { label: '客户电话', key: 'phone', as: 'phone', required: true, hint: '请输入客户电话' },
      { label: '日程内容', key: 'title', as: 'area', required: true, hint: '请输入日程内容' },
      { label: '地点', key: 'place', as: 'text' },
    ],
    [
      { label: '开始时间', key: 'begintime', as: 'minute' },
      { label: '结束时间', key: 'endtime', as: 'minute' },
      { label: '提醒时间', key: 'remindtime', as: 'minute' },
      { label: '备注', key: 'remarks', as: 'area' },
    ],
  ],
  /** End and reminder move along, as long as nobody has set them apart. One that has no end gets none. */
  changed({ begintime, endtime, remindtime }, key) {
    if (key !== 'begintime' || !endtime) return
    if (endtime === remindtime) return { endtime: begintime, remindtime: begintime }
    return endtime < begintime ? { endtime: begintime } : undefined
  },
  checks: [
    required('name', '请输入客户姓名'),
    required('phone', '请输入客户电话'),
    required('title', '请输入日程内容'),
    { stop: ({ form }) => !!form.endtime && form.endtime < form.begintime && '结束时间不能早于开始时间' },
  ],
  save: ({ form: { id, name, place, phone, title, begintime, endtime, remindtime, remarks }, adds }) => ({
    path: adds ? '/schedule/add' : '/schedule/edit',
    fields: { id, name, place, phone, title, begintime, endtime, remindtime, remarks },
  }),
  findsAdded: {
    isDistinct: () => true,
    request: ({ begintime }) => ({ path: '/schedule/getlist', method: 'GET', fields: { time: dayOf(begintime) } }),
    fills(reply, added) {
      const told = rowsIn<ScheduleItem>(reply).find((item) =>
        saysSame(stored(item), added, ['begintime', 'name', 'phone', 'title']),
      )
      return told && { id: String(told.Id) }
    },
  },
  saves: '立即提交',
  stays: true,
  tells: (_, opener) => opener?.call('refresh'),
})
