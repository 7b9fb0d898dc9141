import { type Field, field, type Value } from '@/kit/card/field'
import { dayOf } from '@/kit/dates'
import { documentDetail } from '@/kit/detail/documentDetail'
import { joined } from '@/kit/values'
import { hasLeft, type StaffRecord, showsPapers } from './records'

const filled = (label: string, value: Value<StaffRecord>, how: Partial<Field<StaffRecord>> = {}) =>
  field<StaffRecord>(label, value, { filled: true, ...how })

export default documentDetail<StaffRecord, { Item: StaffRecord[] | null }>({
  title: '员工基本资料详情',
  number: 'struserId',
  load: (strjobnum) => ({ path: '/StaffData/GetStaffDataItembyjobnum', fields: { strjobnum } }),
  master: ({ Item }) => Item?.[0],
  lead: field('姓名', 'staffName'),
  fields: [
    field('工号', 'JobNum'),
    field('在职状态', (record) => (hasLeft(record) ? '离职' : '在职')),
    field('手机', 'StaffTel'),
    filled('短号', 'StaffShort'),
    field('分店', 'comname'),
    field('仓库', 'StoreName'),
    filled('职务', 'job'),
    filled('性别', 'sex'),
    field('入职日期', 'WorkTime', { date: true }),
    filled('离职日期', 'LeaveTime', { date: true }),
    filled('合同期限', ({ CNStartTime, CNEndTime }) => joined`${dayOf(CNStartTime)} - ${dayOf(CNEndTime)}`, {
      wide: true,
    }),
  ],
  sheets: [
    {
      heading: '个人资料',
      fields: [
        filled('生日', 'brithday', { date: true }),
        filled('血型', 'Xue'),
        filled('QQ/微信', 'StaffQQ'),
        filled('紧急联络人', 'LinkName'),
        filled('联系人电话', 'LinkTel'),
        filled('社保编号', 'fSinCode', { wide: true, when: showsPapers }),
        filled('身份证号码', 'IDcard', { wide: true, when: showsPapers }),
        filled('身份证地址', 'IdAddress', { wide: true, when: showsPapers }),
        filled('现住址', 'adress', { wide: true }),
        filled('喜欢的三种动物', 'ThreeLike', { wide: true }),
        filled('简介', 'fProfile', { wide: true }),
        filled('备注', 'remark', { wide: true }),
      ],
    },
  ],
  main: {
    text: '修改资料',
    does: [
      { guard: 1000 },
      { right: 'M07I01I02', form: 'FrmStaffData', refused: '没有[修改员工基本资料]权限,请联系管理员' },
      { edit: ({ master }) => ['Employee_add', { datacodeA: master, hqj_li: false }] },
    ],
  },
})
