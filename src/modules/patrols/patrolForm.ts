import { allStaff, stores } from '@/business/lookup/organisation'
import { callWindow, type Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import { dayKey, dayOf } from '@/kit/dates'
import { asJson } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { kept } from '@/kit/form/kept'
import { rowsIn, textOf } from '@/kit/values'
import { currentUser } from '@/server/session'
import type { CheckItem, Patrol } from './records'

interface PatrolForm {
  fsNo: string
  createdBy: string
  created: string
  ComCode: string
  ComName: string
  JobNum: string
  staffName: string
  fStime: string
  fOverallScore: string
  fremark: string
  items: (CheckItem & { fscoreall: string; fremarkall: string })[]
  stored?: Patrol
}

const scored = (items: CheckItem[]): PatrolForm['items'] =>
  items.map((item) => ({ ...item, fscoreall: textOf(item.fscoreall), fremarkall: textOf(item.fremarkall) }))

const newPatrol = (items: CheckItem[]): PatrolForm => ({
  fsNo: '',
  createdBy: textOf(currentUser()?.UserName),
  created: dayKey(),
  ComCode: textOf(currentUser()?.UserComCode),
  ComName: textOf(currentUser()?.UserAdress),
  JobNum: '',
  staffName: '',
  fStime: '',
  fOverallScore: '',
  fremark: '',
  items: scored(items),
})

const storedPatrol = (patrol: Patrol, items: CheckItem[]): PatrolForm => ({
  fsNo: patrol.fsNo,
  createdBy: textOf(patrol.CreateUser),
  created: dayOf(patrol.CreateDate),
  ComCode: textOf(patrol.ComCode),
  ComName: textOf(patrol.ComName),
  JobNum: textOf(patrol.jobNum),
  staffName: textOf(patrol.fStaffNumName),
  fStime: dayOf(patrol.fStime),
  fOverallScore: textOf(patrol.fOverallScore),
  fremark: textOf(patrol.fRemark),
  items: scored(items),
  stored: patrol,
})

/** Filled in while walking through the store. */
export default documentForm<PatrolForm, Extras<'ShopPatrolManagement_add'>, { list: CheckItem[] | null }>({
  title: (adds) => (adds ? '添加巡店管理单' : '修改巡店管理单'),
  adds: ({ hqj_li }) => hqj_li === 1,
  load: ({ hqj_li }) => (hqj_li === 1 ? { path: '/ShopInspection/GetShopInspectionItemforAdd' } : undefined),
  start({ datacodeA }, loaded) {
    const [stored] = datacodeA?.list ?? []
    return stored ? storedPatrol(stored, datacodeA?.item ?? []) : newPatrol(rowsIn(loaded))
  },
  rows: [
    [
      { as: 'shown', label: '建立人', key: 'createdBy', half: true },
      { as: 'shown', label: '建立日期', key: 'created', half: true },
      { as: 'option', label: '分店', key: 'ComName', code: 'ComCode', from: stores, hint: '请选择分店' },
      {
        as: 'option',
        label: '销售员',
        key: 'staffName',
        code: 'JobNum',
        from: allStaff,
        guard: 2000,
        hint: '请选择销售员',
      },
      { as: 'date', label: '巡店日期', key: 'fStime', hint: '巡店日期' },
      { as: 'number', label: '总体评分', key: 'fOverallScore', hint: '总体评分', leads: true },
      { as: 'text', label: '备注', key: 'fremark', hint: '请输入备注' },
    ],
  ],
  lines: [
    {
      key: 'items',
      heading: '形象和氛围',
      card: [
        field('', 'fItemnameall'),
        field('', 'fItemTypeNameall', { wide: true }),
        field('', 'fExplainall', { wide: true }),
      ],
      rows: [
        { as: 'text', label: '分数', key: 'fscoreall', leads: true },
        { as: 'text', label: '备注', key: 'fremarkall' },
      ],
      mayDelete: false,
    },
  ],
  saves: '立即提交',
  save: ({
    form: { fsNo, ComCode, ComName, JobNum, staffName, fStime, fOverallScore, fremark, items, stored },
    adds,
  }) => ({
    path: adds ? '/ShopInspection/SQLAddShopInspection' : '/ShopInspection/SQLEditshopInspection',
    fields: asJson({
      strShopInspectionMst: {
        ...{ fsNo, ComCode, ComName, fStaffNum: staffName, JobNum, fstaffNumName: staffName },
        ...{ fStime, fOverallScore, fremark, fTotalScore: 0 },
        ...kept(stored, { createUser: '', createDate: null }),
      },
      strShopInspectionItem: items.map((item) => ({
        fsNo,
        fcateType: item.fcateTypeall,
        fItemTypeCode: item.fItemTypeall,
        fItemCode: item.fItemcodeall,
        fItemName: item.fItemnameall,
        fScore: item.fscoreall,
        fremark: item.fremarkall,
      })),
    }),
  }),
  lost: '网络异常！异常代码 BarcodeList',
  tells: ({ adds }) =>
    adds
      ? callWindow('ShopPatrolManagement', 'pulldownRefresh')
      : callWindow('ShopPatrolManagement_details', 'refresh'),
  leaving: ({ opener }) => opener?.call('pulldownRefresh'),
})
