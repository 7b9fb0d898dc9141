import { allStaff } from '@/business/lookup/organisation'
import { confirm } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { changeOnSheet } from '@/kit/form/changeOnSheet'
import type { Row } from '@/kit/form/definition'
import { isLost } from '@/kit/form/formerSaves'
import { textOf } from '@/kit/values'
import { sayWhy, tenant } from '@/server/request'
import { isDispatched, stateText } from './dispatch'
import type { Delivery, Dispatch } from './records'

const lost = '网络异常！异常代码 DetailbyStore'
export const staff: typeof allStaff = {
  ...allStaff,
  request: { path: '/Query/GetJobNumList', method: 'GET', fields: { comcode: 'all' } },
  lost,
}

/** The list doesn't tell the dates of a note: those that were stored last stay with it as long as its window is open. */
const storedDates = new WeakMap<AppWindow, Record<string, Pick<Dispatch, 'installTime' | 'endTime'>>>()

interface DispatchForm extends Dispatch {
  stkOutNo: string
  installer: string
}
const rows: Row<DispatchForm>[] = [
  { label: '送货单', key: 'stkOutNo', as: 'shown' },
  {
    label: '派单状态',
    key: 'strStatu',
    as: 'option',
    from: ['未派单', '待配送', '安装中', '已安装'],
    hint: '选择派单状态',
  },
  {
    label: '安装师傅',
    key: 'installer',
    code: 'strJobNumSet',
    as: 'option',
    from: staff,
    guard: 1000,
    hint: '选择安装师傅',
  },
  { label: '送货司机', key: 'strSJNameSet', as: 'option', from: staff, guard: 1000, hint: '选择送货司机' },
  { label: '车牌号', key: 'strCarNoSet', as: 'text', hint: '输入车牌号' },
  { label: '安装时间', key: 'installTime', as: 'date', hint: '选择安装时间' },
  { label: '收尾', key: 'endTime', as: 'date', hint: '选择收尾日期' },
]

/** Says who delivers a note, who installs, and when. Answers whether the server was told. */
export function dispatch(row: Delivery, here: AppWindow) {
  const dates = storedDates.get(here) ?? {}
  const { installTime = '', endTime = '' } = dates[row.stkOutNo] ?? {}
  const stored: DispatchForm = {
    stkOutNo: row.stkOutNo,
    installer: textOf(row.staffName),
    strStatu: stateText(row),
    strJobNumSet: textOf(row.jobNum),
    strSJNameSet: textOf(row.SJName),
    strCarNoSet: textOf(row.CarNo),
    installTime,
    endTime,
  }
  async function store({ strStatu, strJobNumSet, strSJNameSet, strCarNoSet, installTime, endTime }: DispatchForm) {
    const dispatch: Dispatch = { strStatu, strJobNumSet, strSJNameSet, strCarNoSet, installTime, endTime }
    const empty = [!installTime && '安装时间', !endTime && '收尾日期'].filter(Boolean).join('和')
    const message = `${empty}是空的，如果原来填过，会被清空。确定派单吗？`
    if (isDispatched(row) && empty && !(await confirm(here, { message }))) return false
    const reply = await tenant.get('/StoOut/Setdispatch', {
      strStoOutNo: row.stkOutNo,
      strdispatchItem: JSON.stringify(dispatch),
    })
    // Where the reply got lost, they may be stored all the same.
    if (reply.ok || isLost(reply)) storedDates.set(here, { ...dates, [row.stkOutNo]: { installTime, endTime } })
    if (!reply.ok) {
      sayWhy(reply, lost)
      return false
    }
    toast(reply.message)
    return true
  }
  return changeOnSheet(here, { title: '配送派单', rows, stored, store })
}
