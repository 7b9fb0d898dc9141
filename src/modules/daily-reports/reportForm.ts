import type { AppWindow, Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import type { Filled, Group, Sheet } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { encodeRemark, replaceEmpty } from '@/kit/texts'
import { currentUser } from '@/server/session'
import {
  type CountGroup,
  countGroups,
  newCustomers,
  orders,
  plan,
  type ReportText,
  receptions,
  summary,
} from './counts'
import { isShown, nameIn } from './layout'
import ReportOwner from './ReportOwner.vue'
import { type DailyReport, type FormLayout, type Layout, reportNumbered, type TextKey } from './records'
import { type Counts, closeRate, retentionRate, type Sums, sumsOf } from './sums'

/** A daily report while it is filled in. Counts are held as they are typed, also those that the tenant hides. */
export interface ReportForm extends Counts, Sums, Record<TextKey, string> {
  fDate: string
  fBranchCode: string
  /** The store that the report had when it was loaded. */
  FBranchCodeOld: string
  BranchName: string
  StaffName: string
  AvatarUrl: string
  layout: FormLayout
}

const counts = countGroups.flatMap((group) => group.counts)
const texts = [...summary, ...plan]
/** Resources are counted by themselves. */
const typedCounts: string[] = counts.map(({ key }) => key).filter((key) => !key.endsWith('AddResource'))

const countsIn = (report: Partial<DailyReport>) =>
  Object.fromEntries(counts.map(({ key, read }) => [key, String(report[read ?? (key as never)] ?? '')])) as Counts
const textsIn = (report: Partial<DailyReport>) =>
  Object.fromEntries(texts.map(({ key, read }) => [key, replaceEmpty(report[read])])) as Record<TextKey, string>

function newReport(datadate: string, layout: FormLayout = {}): ReportForm {
  const me = currentUser()
  return {
    ...countsIn({}),
    ...textsIn({}),
    TotalNumberReception: '',
    RetentionRate: '',
    TotalNumberBilling: '',
    CloseRate: '',
    fDate: datadate,
    fBranchCode: me?.UserComCode ?? '',
    FBranchCodeOld: '',
    BranchName: me?.UserAdress ?? '',
    StaffName: me?.UserName ?? '',
    AvatarUrl: me?.HeadPortrait ?? '',
    layout,
  }
}

const storedReport = (report: DailyReport, datadate: string): ReportForm => ({
  ...countsIn(report),
  ...textsIn(report),
  TotalNumberReception: String(report.TotalNumberReception ?? ''),
  RetentionRate: retentionRate(report),
  TotalNumberBilling: String(report.TotalNumberBilling ?? ''),
  CloseRate: closeRate(report),
  fDate: datadate,
  fBranchCode: report.FBranchCode,
  FBranchCodeOld: report.FBranchCode,
  BranchName: report.BranchName,
  StaffName: report.StaffName,
  AvatarUrl: report.AvatarUrl ?? '',
  layout: report,
})

const countSheet = ({ heading, named, counts }: CountGroup, layout: Layout, sums?: Sheet<ReportForm>['sums']) => ({
  heading: nameIn(layout, named, heading),
  rows: counts
    .filter(({ flag }) => isShown(layout, flag))
    .map(({ key, label, named }) => ({
      as: 'count' as const,
      key,
      label: nameIn(layout, named, label),
      fixed: () => key === 'fRealNewCustQty',
    })),
  sums,
})

const textSheet = (heading: string, items: ReportText[], layout: Layout) => ({
  heading,
  rows: items
    .filter(({ flag }) => isShown(layout, flag))
    .map(({ key, label, named }) => ({ as: 'area' as const, key, label: nameIn(layout, named, label) })),
})

const rows = ({ layout }: ReportForm): Group<ReportForm>[] => [
  { component: ReportOwner },
  countSheet(receptions, layout),
  countSheet(newCustomers, layout, [field('接待总数', 'TotalNumberReception'), field('留电率(%)', 'RetentionRate')]),
  countSheet(orders, layout, [field('开单总数', 'TotalNumberBilling'), field('成交率(%)', 'CloseRate')]),
  ...countGroups.slice(3).map((group) => countSheet(group, layout)),
  textSheet(nameIn(layout, 'fUserdesc1summary', '总结'), summary, layout),
  textSheet(nameIn(layout, 'fUserdesc1plan', '计划'), plan, layout),
]

/** What a report is sent as, in this order. */
const sent = [
  'fBranchCode',
  'FBranchCodeOld',
  'fDate',
  'fRealAddPre',
  'fRealCustQty',
  'fRealNewCustQty',
  'fRealRemainMob',
  'fRealAddPreOrder',
  'fRealSceneOrder',
  'fRealIntroduceOrder',
  'fRealContinueOrder',
  'fRemark',
  'fRemarkBad',
  'fRemarkOther',
  'FdrainageQty',
  'fDifOccupationIntroductionQty',
  'finterceptQty',
  'FNaturalCustIntroductionQty',
  'FdrainageOrder',
  'FDifOccupationIntroduceOrder',
  'FOldCustIntroductionQty',
  'FDesignerIntroductionQty',
  'FUserdesc1introductionQty',
  'FUserdesc2introductionQty',
  'FUserdesc3introductionQty',
  'fUserdesc1Reception',
  'fUserdesc2Reception',
  'fUserdesc3Reception',
  'fUserdesc4Reception',
  'fUserdesc5Reception',
  'fUserdesc6Reception',
  'fUserdesc7Reception',
  'fUserdesc1Bill',
  'fUserdesc2Bill',
  'fUserdesc3Bill',
  'fUserdesc4Bill',
  'fUserdesc5Bill',
  'fUserdesc6Bill',
  'fUserdesc1AddResource',
  'fUserdesc2AddResource',
  'fUserdesc3AddResource',
  'fUserdesc4AddResource',
  'fUserdesc5AddResource',
  'fUserdesc6AddResource',
  'fUserdesc7AddResource',
  'fUserdesc8AddResource',
  'fUserdesc9AddResource',
  'fUserdesc1Action',
  'fUserdesc2Action',
  'fUserdesc3Action',
  'fUserdesc4Action',
  'fUserdesc5Action',
  'fUserdesc6Action',
  'fUserdesc7Action',
  'fUserdesc8Action',
  'fUserdesc9Action',
  'FTpaln',
  'FTpalnStudy',
  'FTpalnOther',
] as const satisfies (keyof ReportForm)[]

const isText = (key: string) => texts.some((text) => text.key === key)

/** Both forms send the same fields; what one of them lacks goes out empty. */
export const saveOf = ({ form, adds }: Pick<Filled<ReportForm>, 'form' | 'adds'>) => ({
  path: adds ? '/daily/add' : '/daily/edit',
  fields: Object.fromEntries(sent.map((key) => [key, isText(key) ? encodeRemark(form[key]) : form[key]])),
})

type DailyExtras = Extras<'daily_addCustFrom'>

/** Where a report comes from, and what becomes of it: the same for the short form. */
export const common = {
  adds: ({ dataid }: DailyExtras) => !dataid,
  load: ({ dataid }: DailyExtras) => (dataid ? reportNumbered(dataid) : undefined),
  start({ dataid, datadate, layout }: DailyExtras, loaded?: DailyReport[]) {
    if (!dataid) return newReport(datadate, layout)
    const [report] = loaded ?? []
    return report && storedReport(report, datadate)
  },
  saves: '立即提交',
  stays: true as const,
  stored: ({ FBranchCodeOld, fBranchCode }: ReportForm) => ({ FBranchCodeOld: FBranchCodeOld && fBranchCode }),
  /** A day has one report: whoever corrects the new one changes it. */
  readsAgain: {
    request: ({ form: { fDate: date }, adds }: Filled<ReportForm>) =>
      adds ? { path: '/daily/getdetailbydate', method: 'GET' as const, fields: { date } } : undefined,
    fills(reports: DailyReport[] | null, { fBranchCode }: ReportForm) {
      const [report] = reports ?? []
      return report && { FBranchCodeOld: report.FBranchCode, fBranchCode: fBranchCode || report.FBranchCode }
    },
  },
  tells: (_: unknown, opener?: AppWindow) => opener?.call('refresh'),
}

export default documentForm<ReportForm, DailyExtras, DailyReport[]>({
  ...common,
  title: (adds) => (adds ? '添加日报' : '修改日报'),
  rows,
  changed: (form, key) => typedCounts.includes(key) && sumsOf(form),
  savesInTitle: '立即提交',
  save: saveOf,
})
