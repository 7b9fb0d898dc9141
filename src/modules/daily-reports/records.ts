/** The counts of a daily report, by the names that they are sent under. */
export type CountKey =
  | 'fRealCustQty'
  | 'fRealAddPre'
  | 'fUserdesc1Reception'
  | 'fUserdesc2Reception'
  | 'fUserdesc3Reception'
  | 'fUserdesc4Reception'
  | 'fUserdesc5Reception'
  | 'fUserdesc6Reception'
  | 'fUserdesc7Reception'
  | 'fRealNewCustQty'
  | 'fRealRemainMob'
  | 'FdrainageQty'
  | 'fDifOccupationIntroductionQty'
  | 'finterceptQty'
  | 'FNaturalCustIntroductionQty'
  | 'FOldCustIntroductionQty'
  | 'FDesignerIntroductionQty'
  | 'FUserdesc1introductionQty'
  | 'FUserdesc2introductionQty'
  | 'FUserdesc3introductionQty'
  | 'fRealSceneOrder'
  | 'fRealAddPreOrder'
  | 'fRealIntroduceOrder'
  | 'fRealContinueOrder'
  | 'FdrainageOrder'
  | 'FDifOccupationIntroduceOrder'
  | 'fUserdesc1Bill'
  | 'fUserdesc2Bill'
  | 'fUserdesc3Bill'
  | 'fUserdesc4Bill'
  | 'fUserdesc5Bill'
  | 'fUserdesc6Bill'
  | 'fUserdesc1AddResource'
  | 'fUserdesc2AddResource'
  | 'fUserdesc3AddResource'
  | 'fUserdesc4AddResource'
  | 'fUserdesc5AddResource'
  | 'fUserdesc6AddResource'
  | 'fUserdesc7AddResource'
  | 'fUserdesc8AddResource'
  | 'fUserdesc9AddResource'
  | 'fUserdesc1Action'
  | 'fUserdesc2Action'
  | 'fUserdesc3Action'
  | 'fUserdesc4Action'
  | 'fUserdesc5Action'
  | 'fUserdesc6Action'
  | 'fUserdesc7Action'
  | 'fUserdesc8Action'
  | 'fUserdesc9Action'

/** Some come back with a capital letter. */
type CapitalCount =
  | 'FRealCustQty'
  | 'FRealAddPre'
  | 'FRealNewCustQty'
  | 'FRealRemainMob'
  | 'FRealSceneOrder'
  | 'FRealAddPreOrder'
  | 'FRealIntroduceOrder'
  | 'FRealContinueOrder'

export type TextKey = 'fRemark' | 'fRemarkBad' | 'fRemarkOther' | 'FTpaln' | 'FTpalnStudy' | 'FTpalnOther'

/** The tenant's own names for counts and texts. */
export type LabelKey =
  | 'fUserdesc9Receptionname'
  | 'fUserdesc8Receptionname'
  | 'fUserdesc1Receptionname'
  | 'fUserdesc2Receptionname'
  | 'fUserdesc3Receptionname'
  | 'fUserdesc4Receptionname'
  | 'fUserdesc5Receptionname'
  | 'fUserdesc6Receptionname'
  | 'fUserdesc7Receptionname'
  | 'FUserdesc4'
  | 'FUserdesc5'
  | 'FUserdesc6'
  | 'FUserdesc7'
  | 'FUserdesc8'
  | 'FUserdesc9'
  | 'FUserdesc1'
  | 'FUserdesc2'
  | 'FUserdesc3'
  | 'fUserdesc7Billname'
  | 'fUserdesc8Billname'
  | 'fUserdesc9Billname'
  | 'fUserdesc10Billname'
  | 'fUserdesc11Billname'
  | 'fUserdesc1Billname'
  | 'fUserdesc2Billname'
  | 'fUserdesc3Billname'
  | 'fUserdesc4Billname'
  | 'fUserdesc5Billname'
  | 'fUserdesc6Billname'
  | 'fUserdesc1AddResourcename'
  | 'fUserdesc2AddResourcename'
  | 'fUserdesc3AddResourcename'
  | 'fUserdesc4AddResourcename'
  | 'fUserdesc5AddResourcename'
  | 'fUserdesc6AddResourcename'
  | 'fUserdesc7AddResourcename'
  | 'fUserdesc8AddResourcename'
  | 'fUserdesc9AddResourcename'
  | 'fUserdesc1Actionname'
  | 'fUserdesc2Actionname'
  | 'fUserdesc3Actionname'
  | 'fUserdesc4Actionname'
  | 'fUserdesc5Actionname'
  | 'fUserdesc6Actionname'
  | 'fUserdesc7Actionname'
  | 'fUserdesc8Actionname'
  | 'fUserdesc9Actionname'
  | 'fUserCustomTitle1'
  | 'fUserCustomTitle2'
  | 'fUserdesc1summary'
  | 'fUserdesc2summary'
  | 'fUserdesc3summary'
  | 'fUserdesc4summary'
  | 'fUserdesc1plan'
  | 'fUserdesc2plan'
  | 'fUserdesc3plan'
  | 'fUserdesc4plan'

/** 1 shows a group of counts or a text. */
export type FlagKey =
  | 'bshowReception1'
  | 'bshowReception2'
  | 'bshowCustfrom'
  | 'bshowCustfrom1'
  | 'bshowBill1'
  | 'bshowBill2'
  | 'bshowResource'
  | 'bshowAction'
  | 'bshowfUsersummary2'
  | 'bshowfUsersummary3'
  | 'bshowfUserPlan2'
  | 'bshowfUserPlan3'

/** How the tenant wants reports: what its counts are called, and which there are. It comes with every report. */
export type Layout = Partial<Record<LabelKey, string | null> & Record<FlagKey, number>>
/** The same for whoever writes one. */
export type FormLayout = Layout & Partial<Pick<DailyReport, 'bEditbranch'>>

export type ReadKey = Exclude<CountKey, Uncapitalize<CapitalCount>> | CapitalCount
export type ReadText = 'FRemark' | 'FRemarkBad' | 'FRemarkOther' | 'FTpaln' | 'FTpalnStudy' | 'FTpalnOther'

/** What somebody did in their store on one day, as the tenant's server tells it. */
export interface DailyReport
  extends Layout,
    Partial<Record<ReadKey, number | null>>,
    Partial<Record<ReadText, string | null>> {
  Id: number
  FDate: string
  JobNum: string
  StaffName: string
  AvatarUrl: string | null
  FBranchCode: string
  BranchName: string
  /** Whether its store may be changed. */
  bEditbranch: boolean | number
  /** The store manager's review. */
  FDianPin: string | null
  TotalNumberReception: number | null
  TotalNumberBilling: number | null
  /** In percent. */
  CloseRate: number | null
}

export const reportNumbered = (id: number) => ({ path: '/daily/getdetail2', method: 'GET', fields: { id } }) as const
