import { isTrue, textOf } from '@/kit/values'
import { currentUser } from '@/server/session'
import type { FaceKind, FaceVisit, Marking } from './records'

/** A number without its middle, or without its beginning. */
const headOf = (number: string) => number && `${number.slice(0, 3)}****${number.slice(7)}`
export const tailOf = (number: string) => number && `****${number.slice(4)}`

type Marked = Pick<FaceVisit, 'JobNum' | 'CustMob' | 'CustTel'>

/** Whose customer somebody is: nobody's, until somebody has said who it is. */
export const isOthers = ({ JobNum }: Pick<FaceVisit, 'JobNum'>) =>
  textOf(JobNum) !== '' && textOf(JobNum) !== currentUser()?.UserID
const isMine = ({ JobNum }: Pick<FaceVisit, 'JobNum'>) => textOf(JobNum) === currentUser()?.UserID

/** Both numbers as they may be shown: to whoever has marked the face, or may see all, whole. */
export function numbersOf(face: Marked, seesAll: boolean, wechat = headOf) {
  const [mobile, account] = [textOf(face.CustMob), textOf(face.CustTel)]
  return seesAll || isMine(face)
    ? { CustMob1: mobile, CustTel1: account }
    : { CustMob1: headOf(mobile), CustTel1: wechat(account) }
}

const hasNumber = ({ CustMob, CustTel }: Pick<FaceVisit, 'CustMob' | 'CustTel'>) => !!(CustMob || CustTel)
const isKnown = (face: Pick<FaceVisit, 'CustName' | 'CustMob' | 'CustTel'>) => !!face.CustName && hasNumber(face)

const grades: Record<string, string> = { 重要: 'A', 意向: 'B', 潜在: 'C' }
/** How much a new customer is worth following; nothing for anybody else. */
export function gradeLetter(face: FaceVisit) {
  if (!isTrue(face.isMarked) || face.Marked !== 'NEW') return
  return (isKnown(face) && grades[textOf(face.CustGrade)]) || 'D'
}

export const kindNames: Record<FaceKind, string> = { NEW: '新客户', OLD: '老客户', JOB: '工作人员' }
export const kindOf = (face: FaceVisit) =>
  face.Marked === 'NEW' && hasNumber(face) ? '意向客户' : kindNames[face.Marked ?? 'NEW']

/** What is made of a likeness in percent; nothing of one that isn't known. */
export function likeness(score: unknown): string | undefined {
  const whole = Math.trunc(Number(score))
  if (score === null || score === '' || !(whole >= 0)) return
  return whole >= 60 ? '可能是本人' : whole >= 50 ? '疑似本人' : '是本人吗？'
}

/** Faces as the server wants them named that go with another one. */
export const named = (faces: { UserID: string }[]) => JSON.stringify(faces.map(({ UserID }) => ({ UserID2: UserID })))

/** Why a face can't be marked by this person, if it can't: a colleague's customer stays theirs. */
export const whyNotMarked = (face: FaceVisit, mayMarkOthers: boolean) =>
  isOthers(face) && (isKnown(face) || !mayMarkOthers)
    ? `此客户已被[${textOf(face.StaffName)}]打标，您不可以更改！`
    : undefined

const present = (code: unknown) => code !== null && code !== undefined

export function whyNoAdvance(face: FaceVisit): string | undefined {
  const name = textOf(face.CustName)
  if (isOthers(face)) return `${name}不是您的客户，您不可以添加预收款`
  if (!isTrue(face.isMarked)) return '此客户暂未打标，不能添加预收款！'
  // It is booked on the customer's code: without one the money would be nobody's.
  if (!present(face.fPreCode) || !face.CustCode) return `${name}暂未生成客户代号，不能添加预收款`
}

export function whyNoOrder(face: FaceVisit): string | undefined {
  const name = textOf(face.CustName)
  if (isOthers(face)) return `${name}不是您的客户，您不可以销售开单`
  if (!isTrue(face.isMarked)) return '此客户暂未打标，不能进行销售开单！'
  if (!present(face.CustCode)) return `${name}暂未生成客户代号，不能销售开单`
}

/** A face as it is marked by now. What was said of it is spelt otherwise than on its visits. */
export function asMarked(marking: Marking, visit: Partial<FaceVisit> = {}): FaceVisit {
  const { UserType, FPreCode, Comcode, Comname, ...said } = marking
  const blank = {
    MasterID: null,
    isOrder: 0,
    TodayCount: null,
    CImage: null,
    CDesc: null,
    PreCTime: null,
    PreCDesc: null,
  }
  // Codes that a marking lacks are those of its visit, unless the face turned out to be somebody else.
  const known = textOf(visit.CustName) === textOf(said.CustName) ? visit : undefined
  return {
    ...blank,
    ...{ CFace: said.HeadPortrait, CTime: '', AddTime: said.PreDate, BranchCode: Comcode, BranchName: Comname },
    ...visit,
    fid: visit.fid ?? said.fid,
    UserID: visit.UserID ?? said.UserID,
    ...{ JobNum: said.JobNum, StaffName: said.StaffName, CustGrade: said.CustGrade },
    CustCode: said.CustCode || (known?.CustCode ?? said.CustCode),
    ...{ CustName: said.CustName, CustMob: said.CustMob, CustTel: said.CustTel, FXQ: said.FXQ },
    isMarked: UserType ? 1 : 0,
    Marked: UserType,
    fPreCode: FPreCode || (known?.fPreCode ?? FPreCode),
    comCode: visit.comCode ?? Comcode,
  }
}

/** Which of the things that a marking says are new: each is compared with the marking before it. */
export function changesIn<R extends Pick<Marking, 'CustMob' | 'CustName'>>(newestFirst: R[]) {
  return newestFirst.map((record, at) => {
    const before = newestFirst[at + 1]
    return {
      record,
      hasNewMobile: textOf(record.CustMob) !== textOf(before?.CustMob),
      hasNewName: textOf(record.CustName) !== textOf(before?.CustName),
    }
  })
}
