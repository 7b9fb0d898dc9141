/** How far the store and the person are with their targets: amounts in ten thousand, the rest in percent. */
export interface TargetProgress {
  fshowBranchPlan: number
  fbranchamount: number
  fbranchamountyear: number
  fbranchMothPlan: number
  fbranchMothbili: number
  fbranchYearPlan: number
  fbranchYearBili: number
  fsaleamount: number
  fsalerankingNum: number | string | null
  fsaleMothPlan: number
  fsaleMothbili: number
  fsaleYearPlan: number
  fsaleYearBili: number
}
