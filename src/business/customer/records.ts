import { isOff } from '@/kit/values'

/** What a tenant can do without: such a switch hides its field when it is 0. */
export type Flag =
  | 'bshowCustAddress'
  | 'bshowCustCode'
  | 'bshowCustDept'
  | 'bshowCustInstrest'
  | 'bshowCustLinkName'
  | 'bshowCustRelation'
  | 'bshowCustTel'
  | 'bshowEmail'
  | 'bshowFF'
  | 'bshowfGrade'
  | 'bshowfHouseStatus'
  | 'bshowfHouseStyle'
  | 'bshowfImportant1'
  | 'bshowfImportant2'
  | 'bshowfImportant3'
  | 'bshowFImportant3'
  | 'bshowfJDTime'
  | 'bshowfJobLinkName'
  | 'bshowFM2'
  | 'bshowfNation'
  | 'bshowFT'
  | 'bshowfXQ'
  | 'bshowfYxPP'
  | 'bshowHomeDay'
  | 'bshowMerryDay'
  | 'bshowPreDiscount'
  | 'bshowPreMaybe'
  | 'bshowPreReason'
  | 'bshowQQ'
  | 'bshowRemark'
  | 'bshowSJSLinkName'
export type Flags = Partial<Record<Flag, number | string | boolean | null>>

export const isShown = (flags: Flags, flag: Flag) => !isOff(flags[flag])

/** What is written down about a customer. */
export const customerTexts = [
  /** Their code, and that of the sales opportunity that they are or began as. */
  'CustCode',
  'FPreCode',
  /** Who looks after them, where, and who wrote them down. */
  'JobNum',
  'StaffName',
  'Comcode',
  'Comname',
  'CUser',
  'CustName',
  /** How they are addressed. */
  'CustZipCode',
  'HeadPortrait',
  'CustMob',
  /** Their WeChat id, or another phone number. */
  'CustTel',
  'QQ',
  'Email',
  /** Their age. */
  'FGrade',
  'FNation',
  /** Where they work. */
  'CustDept',
  'CustInstrest',
  /** 重要, 意向 or 潜在. */
  'CustGrade',
  'CustFrom',
  /** When they were received, and for how many minutes. */
  'PreDate',
  'FJDTime',
  /** The staff who help with them: names, and numbers joined by commas. */
  'fJobLinkName',
  'FJobLink',
  /** Who sent them: a customer, and a designer, each with their code. */
  'CustLinkName',
  'CustLink',
  'SJSName',
  'SJSLink',
  /** Their estate, and where on the map it lies. */
  'FXQ',
  'Position',
  'Longitude',
  'Latitude',
  'CustAddress',
  /** Rooms, living rooms and square metres. */
  'FF',
  'FT',
  'FM2',
  'FHouseStatus',
  'FHouseStyle',
  /** The discount that was talked of, and how likely a sale is, in percent. */
  'PreDiscount',
  'PreMaybe',
  'PreDisReason',
  /** What holds them back. */
  'Remark',
  /** Their traits, the products that they are after, and what sways them. */
  'FImportant1',
  'FImportant2',
  'FImportant3',
  'FYXPP',
  'CustRelation',
  /** What was talked about, with its white space as words. */
  'fJdProcess',
  /** Days that return each year, each by the calendar 公历 or 农历. */
  'Birthday',
  'FBDateType',
  'HomeDay',
  'FHDateType',
  'MerryDay',
  'FMDateType',
] as const
export type CustomerText = (typeof customerTexts)[number]

/** Those of them that are numbers, and come as such from some servers. */
type Figure = 'FJDTime' | 'FF' | 'FT' | 'FM2' | 'PreDiscount' | 'PreMaybe' | 'FGrade' | 'Longitude' | 'Latitude'
type Stored = string | number | null

/** A sales opportunity, an old customer or a designer. */
export interface CustomerRecord
  extends Record<Exclude<CustomerText, Figure>, string | null>,
    Record<Figure, Stored>,
    Flags {
  FLoseReason: string | null
  /** All points ever, those left, and where they came from and went. */
  TotalPoints: Stored
  Points: Stored
  TotalPoints1: Stored
  TotalPoints2: Stored
  TotalPoints3: Stored
  TotalExPoints: Stored
  /** What somebody said about the first talk, who, and when. */
  fJdProcessDP: string | null
  fDPUserName: string | null
  fDPDate: string | null
}

/** What the kinds of customers are known by. */
export const kinds = { opportunity: 0, oldCustomer: -1, designer: 2 } as const
