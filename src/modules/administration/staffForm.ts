import { stores, warehouses } from '@/business/lookup/organisation'
import { callWindow, type Extras } from '@/host/windows'
import { dayKey } from '@/kit/dates'
import { asJson, type Row, textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { kept } from '@/kit/form/kept'
import { pickInto } from '@/kit/form/pickInto'
import type { Lookup } from '@/kit/lookup/lookup'
import { tenant } from '@/server/request'
import Down from '~icons/ph/caret-down'
import { hasLeft, type StaffRecord, showsPapers } from './records'

const texts = [
  ...(['JobNum', 'staffName', 'StaffTel', 'IdAddress', 'brithday', 'WorkTime', 'comname', 'sex', 'IDcard'] as const),
  ...(['StaffQQ', 'StaffShort', 'LinkName', 'LinkTel', 'LeaveTime', 'job', 'adress', 'Xue', 'ThreeLike'] as const),
  ...(['comcode', 'StoreCode', 'StoreName', 'CNStartTime', 'CNEndTime', 'fSinCode', 'InterfaceJobnum'] as const),
  'remark' as const,
]

interface StaffForm extends Record<(typeof texts)[number], string> {
  state: '在职' | '离职'
  /** The server has given the number: nobody changes it. */
  isNumberGiven: boolean
  showsPapers: boolean
  stored?: StaffRecord
}

interface NextNumber {
  strjobnum: string | null
}
const nextNumber = { path: '/StaffData/fGetJobnum' }
const numbered = (number: string | null | undefined): Partial<StaffForm> =>
  number ? { JobNum: number, isNumberGiven: true } : {}

const positions: Lookup<{ GroupName: string }> = {
  request: { path: '/StaffData/fGetPosition' },
  value: 'GroupName',
  text: 'GroupName',
  title: '职务',
}

const papers: Row<StaffForm>[] = [
  { as: 'text', label: '身份证号码', key: 'IDcard' },
  { as: 'text', label: '身份证地址', key: 'IdAddress' },
  { as: 'text', label: '社保编号', key: 'fSinCode' },
]

export default documentForm<StaffForm, Extras<'Employee_add'>>({
  title: (adds) => (adds ? '添加员工基本资料' : '修改员工基本资料'),
  adds: ({ datacodeA, hqj_li }) => !datacodeA || !!hqj_li,
  start: ({ datacodeA = {} as StaffRecord }) => ({
    ...textsOf(datacodeA, [...texts]),
    ...(!datacodeA.JobNum && { WorkTime: dayKey() }),
    state: hasLeft(datacodeA) ? '离职' : '在职',
    isNumberGiven: !!datacodeA.JobNum,
    showsPapers: showsPapers(datacodeA),
    stored: datacodeA,
  }),
  asides: [
    {
      // Who types one doesn't wait for it.
      request: ({ datacodeA }, form) => (datacodeA || form?.JobNum ? undefined : nextNumber),
      fills: (next: NextNumber | null) => numbered(next?.strjobnum),
      needed: true,
    },
  ],
  offers: { takeNumber: (_, number: string) => numbered(number) },
  rows: [
    [
      { as: 'text', label: '工号', key: 'JobNum', required: true, fixed: ({ isNumberGiven }) => isNumberGiven },
      { as: 'text', label: '姓名', key: 'staffName', required: true },
      { as: 'phone', label: '手机', key: 'StaffTel', required: true },
      { as: 'option', label: '分店', key: 'comname', code: 'comcode', from: stores, required: true },
      {
        as: 'option',
        label: '仓库',
        key: 'StoreName',
        code: 'StoreCode',
        from: { ...warehouses, request: { path: '/query/GetStoreList', fields: { comcode: 'all' } } },
        guard: 2000,
        required: true,
      },
      {
        as: 'text',
        label: '职务',
        key: 'job',
        button: {
          text: '选择职务',
          icon: Down,
          does: (_, here) => pickInto(here, positions, ({ GroupName }) => ({ job: GroupName })),
        },
      },
    ],
    [
      { as: 'option', label: '在职状态', key: 'state', from: ['在职', '离职'], open: true },
      { as: 'date', label: '入职日期', key: 'WorkTime' },
      { as: 'date', label: '离职日期', key: 'LeaveTime' },
      { as: 'date', label: '合同开始', key: 'CNStartTime' },
      { as: 'date', label: '合同到期', key: 'CNEndTime' },
    ],
    [
      { as: 'text', label: '性别', key: 'sex' },
      { as: 'date', label: '生日', key: 'brithday' },
      { as: 'text', label: 'QQ/微信', key: 'StaffQQ' },
      { as: 'phone', label: '短号', key: 'StaffShort' },
      { as: 'text', label: '紧急联系人', key: 'LinkName' },
      { as: 'phone', label: '联系人电话', key: 'LinkTel' },
      { as: 'text', label: '现住址', key: 'adress' },
      ...papers.map((row) => ({ ...row, when: ({ showsPapers }: StaffForm) => showsPapers })),
      { as: 'text', label: '血型', key: 'Xue' },
      { as: 'text', label: '最喜欢的三种动物', key: 'ThreeLike' },
      { as: 'area', label: '备注', key: 'remark' },
    ],
  ],
  save: ({ form: { state, isNumberGiven, showsPapers, stored, ...record }, adds }) => ({
    path: adds ? '/StaffData/SQLAddStaffData' : '/StaffData/SQLEditStaffData',
    fields: asJson({
      strStaffData: {
        ...record,
        WorkStatus: state === '离职' ? 1 : 0,
        ...kept(adds ? undefined : stored, { DateType: '公历', companyname: '' }),
      },
    }),
  }),
  // A number that somebody else holds by now belongs to another person.
  readsAgain: {
    request: ({ form }) => ({ path: '/StaffData/GetStaffDataItembyjobnum', fields: { strjobnum: form.JobNum } }),
    fills: ({ Item }: { Item: StaffRecord[] | null }, { staffName, StaffTel }) =>
      Item?.some((one) => one.staffName === staffName && (one.StaffTel ?? '') === StaffTel) ? {} : undefined,
  },
  saves: '立即提交',
  /** A colleague may have taken the number meanwhile: the next free one stands there for the next tap. */
  async onRefusal(_, { form, adds }, here) {
    if (!adds || !form.isNumberGiven) return
    const next = await tenant.post<NextNumber>(nextNumber.path)
    if (next.ok && next.data.strjobnum) here.call('takeNumber', next.data.strjobnum)
  },
  tells: ({ adds }) => (adds ? callWindow('Employee', 'refresh') : callWindow('Employee_details', 'refresh')),
})
