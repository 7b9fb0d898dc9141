import { expect, test, vi } from 'vitest'
import type { FaceVisit, Marking } from './records'
import {
  asMarked,
  changesIn,
  gradeLetter,
  kindOf,
  likeness,
  numbersOf,
  tailOf,
  whyNoAdvance,
  whyNotMarked,
} from './rules'

vi.mock('@/server/session', () => ({ currentUser: () => ({ UserID: 'ME' }) }))

const face = (fields: Partial<FaceVisit>) =>
  ({ isMarked: 1, Marked: 'NEW', JobNum: 'ME', CustName: '王敏', CustMob: '13800007719', ...fields }) as FaceVisit

test.each([
  ['13800007719', 'yaq_1988', '138****7719', '****1988'],
  ['1380000', 'yaq', '138****', '****'],
  ['', '', '', ''],
])('numbers of a colleague’s customer: %s, %s', (CustMob, CustTel, CustMob1, CustTel1) => {
  const numbers = { CustMob, CustTel }
  expect(numbersOf({ JobNum: 'YOU', ...numbers }, false, tailOf)).toEqual({ CustMob1, CustTel1 })
  const whole = { CustMob1: CustMob, CustTel1: CustTel }
  expect(numbersOf({ JobNum: 'ME', ...numbers }, false)).toEqual(whole)
  expect(numbersOf({ JobNum: 'YOU', ...numbers }, true)).toEqual(whole)
})

test.each<[Partial<FaceVisit>, string | undefined, string]>([
  [{ CustGrade: '重要' }, 'A', '意向客户'],
  [{ CustGrade: '重要', CustMob: '', CustTel: '' }, 'D', '新客户'],
  [{ Marked: 'OLD' }, undefined, '老客户'],
  [{ Marked: null, isMarked: 0 }, undefined, '新客户'],
])('%j is worth %s: %s', (fields, grade, kind) => {
  expect(gradeLetter(face(fields))).toBe(grade)
  expect(kindOf(face(fields))).toBe(kind)
})

test.each([
  [60, '可能是本人'],
  ['59.9', '疑似本人'],
  [50, '疑似本人'],
  [49, '是本人吗？'],
  [-1, undefined],
  [null, undefined],
])('%s %% alike: %s', (score, says) => {
  expect(likeness(score)).toBe(says)
})

test.each<[Partial<FaceVisit>, may: boolean, refused: boolean]>([
  [{ JobNum: 'ME' }, false, false],
  [{ JobNum: null }, false, false],
  [{ JobNum: 'YOU' }, true, true],
  [{ JobNum: 'YOU', CustMob: '', CustTel: '' }, true, false],
  [{ JobNum: 'YOU', CustMob: '', CustTel: '' }, false, true],
])('%j may be marked by whoever holds the right (%s): refused %s', (fields, may, refused) => {
  expect(!!whyNotMarked(face(fields), may)).toBe(refused)
})

test('an advance is taken of nobody who has no code', () => {
  expect(whyNoAdvance(face({ fPreCode: '', CustCode: 'K1' }))).toBeUndefined()
  expect(whyNoAdvance(face({ fPreCode: 'Y1', CustCode: null }))).toBe('王敏暂未生成客户代号，不能添加预收款')
})

test.each([
  ['王敏', 'K1', 'Y1'],
  ['周丽华', '', ''],
])('a marking of %s without codes has those of a visit of 王敏: %s', (CustName, CustCode, fPreCode) => {
  const marking = { CustName, CustMob: '13900001234', CustCode: '', FPreCode: '' } as Marking
  expect(asMarked(marking, face({ CustCode: 'K1', fPreCode: 'Y1' }))).toMatchObject({ CustCode, fPreCode })
})

test('a marking says what is new in it', () => {
  const said = (CustMob: string, CustName: string) => ({ CustMob, CustName }) as Marking
  const changes = changesIn([said('3', 'N'), said('3', 'M'), said('1', 'M')])
  expect(changes.map(({ hasNewMobile, hasNewName }) => [hasNewMobile, hasNewName])).toEqual([
    [false, true],
    [true, false],
    [true, true],
  ])
})
