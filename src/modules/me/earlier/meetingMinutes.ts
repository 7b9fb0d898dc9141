import { dayKey } from '@/kit/dates'
import { asJson, type Row } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'

/** The minutes of a sales team's weekly meeting, in the order in which the server takes them. */
const blank = {
  fDate: '',
  fAddress: '办公室',
  fhost: '',
  fabsenceReason: '',
  fPremaintain: '',
  fdealmaintain: '',
  fhospitalmaintain: '',
  fSignatureQty: '',
  fnextdealmaintain: '',
  fnextPremaintain: '',
  fnexthospitalmaintain: '',
  fPlanSignatureQty: '',
  fSuccessSummary: '',
  ffailLesson: '',
  createUser: '',
  createDate: '',
  editUser: '',
  editdate: '',
}
type Minutes = typeof blank
const text = (label: string, key: keyof Minutes): Row<Minutes> => ({ label, key, as: 'area' })

export default documentForm<Minutes>({
  title: () => '添加业务周会纪要',
  start: () => ({ ...blank, fDate: dayKey() }),
  rows: [
    [
      { label: '会议时间', key: 'fDate', as: 'date', hint: '请选择服务日期' },
      { label: '会议地点', key: 'fAddress', as: 'shown' },
      { label: '主持人', key: 'fhost', as: 'text' },
      { label: '缺席原因', key: 'fabsenceReason', as: 'text' },
    ],
    {
      heading: '上周代办事项总结',
      rows: [
        text('成单客户维护方面', 'fdealmaintain'),
        text('意向客户逼单方面', 'fPremaintain'),
        text('医院关系开发方面', 'fhospitalmaintain'),
        text('实际新增签单数', 'fSignatureQty'),
      ],
    },
    {
      heading: '下周代办事项汇总',
      rows: [
        text('成单客户维护方面', 'fnextdealmaintain'),
        text('意向客户逼单方面', 'fnextPremaintain'),
        text('医院关系开发方面', 'fnexthospitalmaintain'),
        text('实际新增签单数', 'fPlanSignatureQty'),
      ],
    },
    {
      heading: '个人成功经验分享与失败教训总结',
      rows: [text('成功经验分享', 'fSuccessSummary'), text('失败教训总结', 'ffailLesson')],
    },
  ],
  save: ({ form }) => ({
    path: '/QDWApi/WeeklyMeeting/sqlAddWeeklyMeeting',
    method: 'GET',
    fields: asJson({ WeeklyMeetingItem: form }),
  }),
  saves: '立即提交',
  savesInTitle: '立即提交',
  stays: true,
})
