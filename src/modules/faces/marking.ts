import { dayKey, hs } from '@/kit/dates'
import { isTrue, textOf } from '@/kit/values'
import type { Request } from '@/server/request'
import { currentUser } from '@/server/session'
import type { FaceKind, FaceVisit, Marking } from './records'
import { isOthers, kindNames } from './rules'

/** Who it is: customers and staff are written down apart. */
const own = ['CustName', 'CustDesc', 'CustMob', 'CustTel'] as const
type Own = (typeof own)[number]
const details = [
  ...(['CustFrom', 'CustGrade', 'FJDTime', 'FXQ', 'FF', 'FT', 'FM2', 'FHouseStatus', 'FHouseStyle'] as const),
  ...(['FImportant1', 'FImportant2', 'FRemark', 'CustRelation'] as const),
]

export interface MarkingForm extends Record<Own | `staff${Own}` | (typeof details)[number], string> {
  face: FaceVisit
  /** What was said of the face before. */
  former: Marking
  /** The numbers as they stood there at first. */
  shown: Pick<Marking, 'CustMob' | 'CustTel'>
  kind: string
  opened: string
}

const kinds = Object.keys(kindNames) as FaceKind[]
export const kindIn = ({ kind }: Pick<MarkingForm, 'kind'>) => kinds.find((one) => kindNames[one] === kind) ?? 'NEW'
export const isStaff = (form: Pick<MarkingForm, 'kind'>) => kindIn(form) === 'JOB'

/** The numbers of a colleague's customer stand there as this person may see them. */
function numbersIn(face: FaceVisit, former: Marking, isFromStaff: boolean) {
  if (isFromStaff) return { CustMob: textOf(face.CustMob), CustTel: textOf(face.CustTel) }
  const [mobile, account] = isOthers(former)
    ? [textOf(face.CustMob1), textOf(face.CustTel1)]
    : [textOf(former.CustMob), textOf(former.CustTel)]
  return { CustMob: face.CustMob === '' ? '' : mobile, CustTel: face.CustTel === '' ? '' : account }
}

export function markingForm(face: FaceVisit, former: Marking, isFromStaff: boolean): MarkingForm {
  const said = Object.fromEntries(details.map((name) => [name, textOf(former[name])]))
  const shown = numbersIn(face, former, isFromStaff)
  const who = { CustName: textOf(former.CustName), CustDesc: textOf(former.CustDesc), ...shown }
  const isNew = !isTrue(face.isMarked)
  return {
    ...(said as Record<(typeof details)[number], string>),
    ...who,
    staffCustName: who.CustName,
    staffCustDesc: who.CustDesc,
    staffCustMob: who.CustMob,
    staffCustTel: who.CustTel,
    ...(isNew && { FF: '', FT: '', FM2: '' }),
    CustFrom: textOf(former.CustFrom) || '自然进店',
    CustGrade: textOf(former.CustGrade) || '意向',
    face,
    former,
    shown,
    kind: kindNames[face.Marked ?? 'NEW'],
    opened: `${dayKey()}${hs()}`,
  }
}

/** What was filled in for the kind that is sent; a number that nobody has touched stays as the server has it. */
function whoIn(form: MarkingForm): Record<Own, string> {
  const read = (name: Own) => (isStaff(form) ? form[`staff${name}`] : form[name])
  const number = (name: 'CustMob' | 'CustTel') =>
    read(name) === form.shown[name] ? textOf(form.former[name] ?? form.face[name]) : read(name)
  return {
    CustName: read('CustName'),
    CustDesc: read('CustDesc'),
    CustMob: number('CustMob'),
    CustTel: number('CustTel'),
  }
}

export function markingOf(form: MarkingForm): Request {
  const { face, former, opened } = form
  const user = currentUser()
  const who = whoIn(form)
  const UserType = kindIn(form)
  return {
    path: '/PreCustomer/UserIDSetType',
    fields: {
      fid: face.fid,
      UserID: face.UserID,
      UserType,
      CreateUser: user?.UserName,
      CreateDate: opened,
      EditUser: user?.UserName,
      EditDate: null,
      JobNum: user?.UserID,
      StaffName: user?.UserName,
      HeadPortrait: face.CFace,
      Comname: user?.UserAdress,
      Comcode: user?.UserComCode,
      CustMob: who.CustMob,
      CustName: who.CustName,
      CustDesc: who.CustDesc,
      CustTel: who.CustTel,
      PreDate: face.AddTime,
      FPreCode: textOf(former.FPreCode),
      CustCode: textOf(former.CustCode),
      CustRelation: form.CustRelation,
      PreMaybe: '',
      FHouseStatus: form.FHouseStatus,
      FHouseStyle: form.FHouseStyle,
      FF: Number(form.FF) || 0,
      FT: Number(form.FT) || 0,
      FM2: Number(form.FM2) || 0,
      FXQ: form.FXQ,
      PreBuyDate: '',
      PreDiscount: '',
      PreDisReason: '',
      FImportant1: form.FImportant1,
      FImportant2: form.FImportant2,
      FImportant3: '',
      FRemark: form.FRemark,
      CustType: UserType === 'OLD' ? -1 : 0,
      CustGrade: form.CustGrade,
      CustFrom: form.CustFrom,
      FJDTime: Number(form.FJDTime) || 0,
    },
  }
}

const labels: [string, Own][] = [
  ['名称', 'CustName'],
  ['手机', 'CustMob'],
  ['称呼', 'CustDesc'],
  ['微信', 'CustTel'],
]

/** What the marking changes, kept as a follow-up of the customer. */
export function changeNote(form: MarkingForm) {
  const who = whoIn(form)
  const { former, face } = form
  const changes = labels
    .filter(([, name]) => former[name] !== who[name])
    .map(([label, name]) => `${label}:[${former[name] ?? 'null'}->${who[name]}]`)
  return `[${face.StaffName ?? 'null'}]修改客户记录，详细内容:${changes.join('')}`
}
