import { withoutTaps } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import { field, plainLabel } from '@/kit/card/field'
import { daysAgo, now } from '@/kit/dates'
import { asJson, type Filled, type FormDefinition, type Group, type Row } from '@/kit/form/definition'
import { kept } from '@/kit/form/kept'
import { pickInto } from '@/kit/form/pickInto'
import type { Lookup } from '@/kit/lookup/lookup'
import { rowsIn } from '@/kit/values'
import { sayWhy, tenant } from '@/server/request'
import FlowSteps from './FlowSteps.vue'
import {
  type ApprovalBill,
  type BillWithSteps,
  type CustomValue,
  customFields,
  type FlowStep,
  flowOf,
  picturesOf,
} from './records'

/** An approval bill while it is filled in. */
export interface BillForm extends Record<CustomValue, string> {
  fmodular: string
  relationNo: string
  comcode: string
  billno: string
  staffName: string
  jobnum: string
  flowName: string
  flowCode: string
  steps: FlowStep[]
  /** Addresses of its pictures. */
  Images: string
  /** As it was loaded: titles, kinds and related fields of the tenant's own fields. */
  stored: Partial<ApprovalBill>
  /** The document is chosen here, and looked for by this. */
  isNew: boolean
  search: string
}

/** What a loaded bill fills in; nothing where there is none. */
export function filledFrom({ list, item }: BillWithSteps): Partial<BillForm> | undefined {
  const [bill] = list ?? []
  if (!bill) return
  const steps = item ?? []
  return {
    ...(Object.fromEntries(customFields.map(({ value }) => [value, bill[value] ?? ''])) as Record<CustomValue, string>),
    ...flowOf(bill, steps),
    billno: bill.billno,
    relationNo: bill.relationNo,
    fmodular: bill.fmodular,
    staffName: bill.staffName,
    jobnum: bill.jobnum,
    steps,
    Images: picturesOf(bill).join('|'),
    stored: bill,
  }
}

export const emptyBill: BillForm = {
  ...(Object.fromEntries(customFields.map(({ value }) => [value, ''])) as Record<CustomValue, string>),
  fmodular: '',
  relationNo: '',
  comcode: '',
  billno: '',
  staffName: '',
  jobnum: '',
  flowName: '',
  flowCode: '',
  steps: [],
  Images: '',
  stored: {},
  isNew: false,
  search: '',
}

const choicesOf = (strfmodular: string, strfuserno: CustomValue): Lookup<{ fUserDescColList: string }> => ({
  request: { path: '/superior/GettableUserDesc', fields: { strfmodular, strfuserno } },
  value: 'fUserDescColList',
  text: 'fUserDescColList',
  refusedAdds: '，没有可选择类',
})

const flowsOf = (strfmodular: string): Lookup<{ flowName: string; flowCode: string }> => ({
  request: { path: '/superior/GetFlowInfo', fields: { strfmodular } },
  value: 'flowCode',
  text: 'flowName',
})

/** Another flow has other steps. */
async function chooseFlow(form: BillForm, here: AppWindow): Promise<Partial<BillForm> | undefined> {
  const { fmodular } = form
  const flow = await pickInto(here, flowsOf(fmodular), ({ flowName, flowCode }) => ({ flowName, flowCode }))
  if (!flow || (flow.flowCode === form.flowCode && form.steps.length)) return
  const fields = { strfmodular: fmodular, strflowname: flow.flowName }
  const reply = await withoutTaps(here, tenant.post<{ list: FlowStep[] | null }>('/superior/GetFlowItem', fields))
  if (!reply.ok) sayWhy(reply)
  return { ...flow, steps: (reply.ok && reply.data?.list) || [] }
}

/** The fields that the tenant has given a title; the others go back as they came. */
const customRows = ({ stored, fmodular }: BillForm): Row<BillForm>[] =>
  customFields
    .filter(({ title }) => stored[title])
    .map(({ value: key, title, kind }) => {
      const row = { key, label: plainLabel(stored[title] ?? '') }
      if (stored[kind] === 'list') return { ...row, as: 'option', from: choicesOf(fmodular, key) }
      return { ...row, as: stored[kind] === 'date' ? 'date' : 'area' }
    })

export const billRows = (form: BillForm): Group<BillForm>[] => [
  customRows(form),
  [
    { label: '流程名称', key: 'flowName', as: 'asked', asks: chooseFlow, hint: '请选择流程' },
    { label: '流程代号', key: 'flowCode', as: 'asked', asks: chooseFlow },
  ],
  'pictures',
  { component: FlowSteps },
]

const save = ({ form, adds }: Filled<BillForm>) => ({
  path: adds ? '/superior/sqlAddsuperiorbill' : '/superior/sqlEditSuperiorbill',
  fields: {
    ...asJson({
      strsuperiorbill: {
        billno: form.billno,
        jobnum: form.jobnum,
        fmodular: form.fmodular,
        relationNo: form.relationNo,
        comcode: form.comcode,
        ...kept(adds ? undefined : form.stored, {
          ...{ fAppstatus: '', CreateUser: '', CreateDate: null, EditUser: '', EditDate: null },
          ...{ auesr: '', ApproveDate: null, WaitAuser: '', fUrgestatus: '', fUrgeNo: '' },
        }),
        ...Object.fromEntries(customFields.map(({ value }) => [value, form[value]])),
        ...Object.fromEntries(customFields.map(({ title }) => [title, form.stored[title] ?? ''])),
        ...Object.fromEntries(customFields.map(({ related }) => [related, form.stored[related] ?? ''])),
      },
    }),
    strflowName: form.flowName,
    strImage: form.Images,
  },
})

/** What the person has handed in lately, by its number. */
const handedInAs = (billno: string) => ({
  path: '/superior/GetneedmychecksuperiorList',
  fields: { strQuery: billno, strSuperiorstate: 'my', strbilltype: '', DTStart: daysAgo(30), DTEnd: now() },
})

/** What the form has in common for a document that was handed over, and for one that is chosen here. */
export const billForm = {
  title: (adds: boolean) => (adds ? '添加审批单' : '修改审批单'),
  missing: '无数据，请联系管理员！',
  facts: [
    field<BillForm>('流水单号', ({ billno }) => billno || undefined),
    field<BillForm>('关联单号', ({ relationNo }) => relationNo || undefined),
    field<BillForm>('审批类型', ({ fmodular, isNew }) => (isNew ? undefined : fmodular)),
    field<BillForm>('申请人', 'staffName'),
  ],
  pictures: {
    areas: [{ id: 'Images', caption: '相关图片' }],
    upload: '/upfileload/UploadImg2',
    first: 1,
    most: 6,
    purpose: { camera: '用于拍照上传审批相关图片', gallery: '用于相册选择上传审批相关图片' },
    limits: [{ most: 6, counts: 'all', says: '审批只能上传六张照片！', fullSays: '审批只能上传六张照片' }],
  },
  save,
  /** A document has one bill: whoever sends a new one again changes it, where the server has it by now. */
  readsAgain: {
    request: ({ form, adds }) => (adds ? handedInAs(form.billno) : undefined),
    fills: (reply, { billno, relationNo }) =>
      rowsIn<ApprovalBill>(reply).some((one) => one.billno === billno && one.relationNo === relationNo)
        ? {}
        : undefined,
  },
} satisfies Partial<FormDefinition<BillForm>>
