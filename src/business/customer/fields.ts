import type { Field } from '@/kit/card/field'
import { dayOf } from '@/kit/dates'
import type { Row } from '@/kit/form/definition'
import type { Lookup } from '@/kit/lookup/lookup'
import { choosePosition } from '@/kit/map/choosePosition'
import { contactsButton } from '../contact'
import { customerSources, type DesignerEntry, designers, houseStyles, renovationStages } from '../lookup/customers'
import AnniversaryRow from './AnniversaryRow.vue'
import { calendarOf } from './anniversaries'
import { assistants } from './assistants'
import { nations } from './nations'
import { type CustomerRecord, type CustomerText, type Flag, type Flags, isShown } from './records'
import { referrerRow } from './referrer'

/** A customer while somebody fills them in. */
export interface CustomerForm extends Record<CustomerText, string> {
  /** What the tenant can do without. */
  flags: Flags
  /** As they were loaded. */
  stored: Partial<CustomerRecord>
  /** The tags that a new one is marked with: names, and codes joined by commas. */
  tagNames: string
  tagCodes: string
  /** Those of them that the server has. */
  storedTags: string
  /** Nobody had the same number when a new one went out. */
  hasNoTwin?: boolean
}

/** How a form asks for it. */
type Control = Row<CustomerForm> extends infer R ? (R extends unknown ? Omit<R, 'key' | 'when'> : never) : never
type CustomerField = Control & {
  hiddenBy?: Flag | Flag[]
  /** What cards call it, where forms say it in other words. */
  called?: string
}

/** A designer can be taken back: the first entry is nobody. */
const designersOrNobody: Lookup<DesignerEntry> = { ...designers, first: { text: ' ', value: ' ' } }

/** Everything that forms ask about customers, and cards tell of them. */
const fields = {
  CustName: { label: '姓名', as: 'text', leads: true, required: true },
  CustZipCode: { label: '称呼', as: 'text' },
  HeadPortrait: { label: '头像', as: 'portrait' },
  CustMob: {
    label: '手机',
    as: 'phone',
    required: true,
    button: contactsButton(({ name, mobile }) => ({ CustName: name, CustMob: mobile })),
  },
  CustTel: { label: '微信', as: 'text', hiddenBy: 'bshowCustTel' },
  QQ: { label: 'QQ', as: 'text', hiddenBy: 'bshowQQ' },
  Email: { label: 'E-Mail', as: 'text', hiddenBy: 'bshowEmail' },
  CustGrade: { label: '分类', as: 'option', from: ['重要', '意向', '潜在'], open: true, required: true },
  CustFrom: { label: '客户来源', as: 'option', from: customerSources, guard: 1000, required: true },
  PreDate: { label: '接待日期', as: 'date', required: true },
  FJDTime: { label: '接待', called: '接待时长', as: 'digits', unit: '分钟', hiddenBy: 'bshowfJDTime', required: true },
  fJobLinkName: { label: '协助人员', as: 'sheet', from: assistants, hiddenBy: 'bshowfJobLinkName' },
  CustLinkName: { ...referrerRow, hiddenBy: 'bshowCustLinkName' },
  SJSName: {
    label: '推荐设计师',
    as: 'option',
    from: designersOrNobody,
    code: 'SJSLink',
    hint: '设计师姓名匹配',
    hiddenBy: 'bshowSJSLinkName',
  },

  FXQ: { label: '楼盘小区', as: 'text', hiddenBy: 'bshowfXQ' },
  Position: { label: '定位', as: 'asked', asks: choosePosition, hint: '请选择定位', hiddenBy: 'bshowCustAddress' },
  CustAddress: { label: '详细地址', as: 'area', hiddenBy: 'bshowCustAddress' },
  FF: { label: '房产户型', as: 'digits', unit: '房', hiddenBy: 'bshowFF' },
  FT: { label: '', as: 'digits', unit: '厅', hiddenBy: 'bshowFT' },
  FM2: { label: '', as: 'digits', unit: '平方', hiddenBy: 'bshowFM2' },
  FHouseStatus: { label: '装修进度', as: 'option', from: renovationStages, guard: 1000, hiddenBy: 'bshowfHouseStatus' },
  FHouseStyle: { label: '装修风格', as: 'option', from: houseStyles, guard: 1000, hiddenBy: 'bshowfHouseStyle' },

  PreDiscount: { label: '已谈折扣（%）', as: 'digits', hiddenBy: 'bshowPreDiscount' },
  PreMaybe: { label: '签单几率（%）', as: 'digits', hiddenBy: 'bshowPreMaybe' },
  PreDisReason: { label: '打折原因', as: 'text', hiddenBy: 'bshowPreReason' },
  Remark: { label: '购买顾虑', as: 'text', hiddenBy: 'bshowRemark' },
  CustInstrest: { label: '兴趣爱好', as: 'text', hiddenBy: 'bshowCustInstrest' },
  FImportant3: { label: '影响我的话', as: 'text', hiddenBy: ['bshowfImportant3', 'bshowFImportant3'] },
  FImportant2: { label: '主要产品', as: 'text', hiddenBy: 'bshowfImportant2' },
  FYXPP: { label: '竞争品牌', as: 'text', hiddenBy: 'bshowfYxPP' },
  CustRelation: { label: '选购同伴', as: 'text', hiddenBy: 'bshowCustRelation' },
  FImportant1: { label: '客户特征', as: 'text', hiddenBy: 'bshowfImportant1' },
  fJdProcess: { label: '接待过程', as: 'area' },

  FGrade: { label: '年龄', as: 'digits', hiddenBy: 'bshowfGrade' },
  FNation: { label: '民族', as: 'option', from: nations, hint: '选择客户民族', hiddenBy: 'bshowfNation' },
  CustDept: { label: '工作单位', as: 'text', hiddenBy: 'bshowCustDept' },
  Birthday: { label: '生日', as: 'own', component: AnniversaryRow },
  HomeDay: { label: '乔迁日期', called: '乔迁日', as: 'own', component: AnniversaryRow, hiddenBy: 'bshowHomeDay' },
  MerryDay: { label: '结婚纪念日', as: 'own', component: AnniversaryRow, hiddenBy: 'bshowMerryDay' },
} satisfies Partial<Record<CustomerText, CustomerField>>
type Name = keyof typeof fields
const fieldOf = (name: Name): CustomerField => fields[name]

const isHidden = (flags: Flags, { hiddenBy = [] }: CustomerField) =>
  [hiddenBy].flat().some((flag) => !isShown(flags, flag))

/** The row of a form that asks for it; others can share its line. */
export function customerRow(name: Name, ...others: Name[]): Row<CustomerForm> {
  const one = fieldOf(name)
  const and = others.length ? { and: others.map((other) => customerRow(other)) } : {}
  return { ...one, key: name, when: ({ flags }: CustomerForm) => !isHidden(flags, one), ...and } as Row<CustomerForm>
}

function read(record: CustomerRecord, name: Name, field: CustomerField) {
  const value = record[name] ?? ''
  if (field.as === 'date') return dayOf(value)
  if (field.as === 'own') return dayOf(value) && `${dayOf(value)} ${record[calendarOf(name)] ?? ''}`
  return 'unit' in field && value ? `${value}${field.unit}` : value
}

/** What a card tells of it; nothing where the tenant can do without. */
export const told = (record: CustomerRecord, name: Name) =>
  isHidden(record, fieldOf(name)) ? undefined : read(record, name, fieldOf(name))

/** The line of a card that tells it. */
export function customerFact(
  name: Name,
  how: Omit<Field<CustomerRecord>, 'label' | 'value'> = {},
): Field<CustomerRecord> {
  const { label, called = label } = fieldOf(name)
  return { ...how, label: called, value: (record) => told(record, name) }
}
