import type { CountKey, FlagKey, LabelKey, ReadKey, ReadText, TextKey } from './records'

/** One count of a daily report. */
export interface Count {
  /** Its name as it is sent, and as it is read where that differs. */
  key: CountKey
  read?: ReadKey
  label: string
  /** Where the tenant's own name for it stands. */
  named?: LabelKey
  /** Shown when this is 1. */
  flag?: FlagKey
}

export interface CountGroup {
  heading?: string
  named?: LabelKey
  counts: Count[]
}

export const receptions: CountGroup = {
  heading: '接待客户数(拨)',
  counts: [
    { key: 'fRealCustQty', read: 'FRealCustQty', label: '老客户', named: 'fUserdesc9Receptionname' },
    { key: 'fRealAddPre', read: 'FRealAddPre', label: '意向客', named: 'fUserdesc8Receptionname' },
    { key: 'fUserdesc1Reception', label: '接待1', named: 'fUserdesc1Receptionname', flag: 'bshowReception1' },
    { key: 'fUserdesc2Reception', label: '接待2', named: 'fUserdesc2Receptionname', flag: 'bshowReception1' },
    { key: 'fUserdesc3Reception', label: '接待3', named: 'fUserdesc3Receptionname', flag: 'bshowReception1' },
    { key: 'fUserdesc4Reception', label: '接待4', named: 'fUserdesc4Receptionname', flag: 'bshowReception1' },
    { key: 'fUserdesc5Reception', label: '接待5', named: 'fUserdesc5Receptionname', flag: 'bshowReception2' },
    { key: 'fUserdesc6Reception', label: '接待6', named: 'fUserdesc6Receptionname', flag: 'bshowReception2' },
    { key: 'fUserdesc7Reception', label: '接待7', named: 'fUserdesc7Receptionname', flag: 'bshowReception2' },
  ],
}

export const newCustomers: CountGroup = {
  counts: [
    { key: 'fRealNewCustQty', read: 'FRealNewCustQty', label: '新客户' },
    { key: 'fRealRemainMob', read: 'FRealRemainMob', label: '留电话' },
    { key: 'FdrainageQty', label: '引流客', named: 'FUserdesc4', flag: 'bshowCustfrom' },
    { key: 'fDifOccupationIntroductionQty', label: '异业客', named: 'FUserdesc5', flag: 'bshowCustfrom' },
    { key: 'finterceptQty', label: '拦截客', named: 'FUserdesc6', flag: 'bshowCustfrom' },
    { key: 'FNaturalCustIntroductionQty', label: '自然客', named: 'FUserdesc7', flag: 'bshowCustfrom' },
    { key: 'FOldCustIntroductionQty', label: '转介绍', named: 'FUserdesc8', flag: 'bshowCustfrom' },
    { key: 'FDesignerIntroductionQty', label: '设计师', named: 'FUserdesc9', flag: 'bshowCustfrom' },
    { key: 'FUserdesc1introductionQty', label: '自定义1', named: 'FUserdesc1', flag: 'bshowCustfrom1' },
    { key: 'FUserdesc2introductionQty', label: '自定义2', named: 'FUserdesc2', flag: 'bshowCustfrom1' },
    { key: 'FUserdesc3introductionQty', label: '自定义3', named: 'FUserdesc3', flag: 'bshowCustfrom1' },
  ],
}

export const orders: CountGroup = {
  heading: '开单数(单)',
  counts: [
    { key: 'fRealSceneOrder', read: 'FRealSceneOrder', label: '现单' },
    { key: 'fRealAddPreOrder', read: 'FRealAddPreOrder', label: '意向单', named: 'fUserdesc7Billname' },
    { key: 'fRealIntroduceOrder', read: 'FRealIntroduceOrder', label: '介绍单', named: 'fUserdesc8Billname' },
    { key: 'fRealContinueOrder', read: 'FRealContinueOrder', label: '续购单', named: 'fUserdesc9Billname' },
    { key: 'FdrainageOrder', label: '引流单', named: 'fUserdesc10Billname' },
    { key: 'FDifOccupationIntroduceOrder', label: '异业单', named: 'fUserdesc11Billname' },
    { key: 'fUserdesc1Bill', label: '开单1', named: 'fUserdesc1Billname', flag: 'bshowBill1' },
    { key: 'fUserdesc2Bill', label: '开单2', named: 'fUserdesc2Billname', flag: 'bshowBill1' },
    { key: 'fUserdesc3Bill', label: '开单3', named: 'fUserdesc3Billname', flag: 'bshowBill1' },
    { key: 'fUserdesc4Bill', label: '开单4', named: 'fUserdesc4Billname', flag: 'bshowBill2' },
    { key: 'fUserdesc5Bill', label: '开单5', named: 'fUserdesc5Billname', flag: 'bshowBill2' },
    { key: 'fUserdesc6Bill', label: '开单6', named: 'fUserdesc6Billname', flag: 'bshowBill2' },
  ],
}

export const resources: CountGroup = {
  heading: '增资数(个)',
  named: 'fUserCustomTitle1',
  counts: [
    { key: 'fUserdesc1AddResource', label: '增资1', named: 'fUserdesc1AddResourcename', flag: 'bshowResource' },
    { key: 'fUserdesc2AddResource', label: '增资2', named: 'fUserdesc2AddResourcename', flag: 'bshowResource' },
    { key: 'fUserdesc3AddResource', label: '增资3', named: 'fUserdesc3AddResourcename', flag: 'bshowResource' },
    { key: 'fUserdesc4AddResource', label: '增资4', named: 'fUserdesc4AddResourcename', flag: 'bshowResource' },
    { key: 'fUserdesc5AddResource', label: '增资5', named: 'fUserdesc5AddResourcename', flag: 'bshowResource' },
    { key: 'fUserdesc6AddResource', label: '增资6', named: 'fUserdesc6AddResourcename', flag: 'bshowResource' },
    { key: 'fUserdesc7AddResource', label: '增资7', named: 'fUserdesc7AddResourcename', flag: 'bshowResource' },
    { key: 'fUserdesc8AddResource', label: '增资8', named: 'fUserdesc8AddResourcename', flag: 'bshowResource' },
    { key: 'fUserdesc9AddResource', label: '增资9', named: 'fUserdesc9AddResourcename', flag: 'bshowResource' },
  ],
}

export const actions: CountGroup = {
  heading: '行动数(次)',
  named: 'fUserCustomTitle2',
  counts: [
    { key: 'fUserdesc1Action', label: '行动1', named: 'fUserdesc1Actionname', flag: 'bshowAction' },
    { key: 'fUserdesc2Action', label: '行动2', named: 'fUserdesc2Actionname', flag: 'bshowAction' },
    { key: 'fUserdesc3Action', label: '行动3', named: 'fUserdesc3Actionname', flag: 'bshowAction' },
    { key: 'fUserdesc4Action', label: '行动4', named: 'fUserdesc4Actionname', flag: 'bshowAction' },
    { key: 'fUserdesc5Action', label: '行动5', named: 'fUserdesc5Actionname', flag: 'bshowAction' },
    { key: 'fUserdesc6Action', label: '行动6', named: 'fUserdesc6Actionname', flag: 'bshowAction' },
    { key: 'fUserdesc7Action', label: '行动7', named: 'fUserdesc7Actionname', flag: 'bshowAction' },
    { key: 'fUserdesc8Action', label: '行动8', named: 'fUserdesc8Actionname', flag: 'bshowAction' },
    { key: 'fUserdesc9Action', label: '行动9', named: 'fUserdesc9Actionname', flag: 'bshowAction' },
  ],
}

export const countGroups = [receptions, newCustomers, orders, resources, actions]

/** One text of a daily report: what was good, what is planned and so on. */
export interface ReportText {
  key: TextKey
  read: ReadText
  label: string
  named: LabelKey
  flag?: FlagKey
}

export const summary: ReportText[] = [
  { key: 'fRemark', read: 'FRemark', label: '好的', named: 'fUserdesc2summary' },
  { key: 'fRemarkBad', read: 'FRemarkBad', label: '不足', named: 'fUserdesc3summary', flag: 'bshowfUsersummary2' },
  { key: 'fRemarkOther', read: 'FRemarkOther', label: '其他', named: 'fUserdesc4summary', flag: 'bshowfUsersummary3' },
]
export const plan: ReportText[] = [
  { key: 'FTpaln', read: 'FTpaln', label: '目标', named: 'fUserdesc2plan' },
  { key: 'FTpalnStudy', read: 'FTpalnStudy', label: '学习', named: 'fUserdesc3plan', flag: 'bshowfUserPlan2' },
  { key: 'FTpalnOther', read: 'FTpalnOther', label: '工作安排', named: 'fUserdesc4plan', flag: 'bshowfUserPlan3' },
]
