import type { Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import type { Row } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import type { CountKey, DailyReport, TextKey } from './records'
import { common, type ReportForm, saveOf } from './reportForm'

const count = (label: string, key: CountKey): Row<ReportForm> => ({ label, key, as: 'count' })
const text = (label: string, key: TextKey, hint: string): Row<ReportForm> => ({ label, key, as: 'area', hint })

/** The older form for a daily report, for tenants that want no more of it: fixed names, no sums, no store. */
export default documentForm<ReportForm, Extras<'daily_add'>, DailyReport[]>({
  ...common,
  title: (adds) => (adds ? '添加日报' : '修改日报'),
  facts: [field('日报日期', 'fDate')],
  // It has no field for the store: a new report leaves it to the server, a changed one keeps its own.
  start(extras, loaded) {
    const form = common.start(extras, loaded)
    return form && (extras.dataid ? form : { ...form, fBranchCode: '' })
  },
  rows: [
    [
      count('老客户', 'fRealCustQty'),
      count('意向客', 'fRealAddPre'),
      count('新客户', 'fRealNewCustQty'),
      count('留电话', 'fRealRemainMob'),
    ],
    [
      count('签现单', 'fRealSceneOrder'),
      count('意向单', 'fRealAddPreOrder'),
      count('续购单', 'fRealContinueOrder'),
      count('转介绍', 'fRealIntroduceOrder'),
    ],
    {
      heading: '总结',
      rows: [
        text('好的', 'fRemark', '请输入做的好的方面的描述'),
        text('不足', 'fRemarkBad', '请输入做的不足之处的描述'),
        text('其他', 'fRemarkOther', '请输入其他的描述'),
      ],
    },
    {
      heading: '计划',
      rows: [
        text('目标', 'FTpaln', '请输入目标方面的描述'),
        text('学习', 'FTpalnStudy', '请输入学习方面的描述'),
        text('工作安排', 'FTpalnOther', '请输入明日工作安排的描述'),
      ],
    },
  ],
  save: saveOf,
})
