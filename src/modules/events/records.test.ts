import { expect, test } from 'vitest'
import { type Attendance, isSamePerson, tookPart } from './records'

const nothing: Attendance = {
  ...{ fsignin: 0, fgetgifts: 0, fgetGoldenEggs: 0, fBringfriends: 0, fgetprize: 0 },
  ...{ fgetgiftsInfo: '', fgetGoldenEggsresult: '', fBringfriendsinfo: '', fgetprizeresult: '' },
  ...{ fgetCashback: '', fRemark: '', fsigninDate: null, fjoinDate: null },
}

test.each<[Partial<Attendance>, string]>([
  [{}, ''],
  [{ fRemark: '带了户型图', fgetCashback: '200 元' }, ''],
  [{ fsignin: 1, fgetprize: '1' }, '签到 | 抽奖'],
  [{ fgetgifts: true, fgetgiftsInfo: '抱枕 2 个', fBringfriends: 2 }, '领礼品 抱枕 2 个'],
  // What was written down counts without its tick, and is never read as "null".
  [{ fsignin: 1, fgetgiftsInfo: null, fgetprizeresult: '三等奖' }, '签到 | 三等奖'],
])('what a guest with %o took part in reads "%s"', (guest, line) => {
  expect(tookPart({ ...nothing, ...guest })).toBe(line)
})

const person = (custCode: string | null, custname: string | null, custmob: string | null) => ({
  custCode,
  custname,
  custmob,
})
test.each([
  [person('KH0001', '王敏', '13700000001'), person('KH0001', '王女士', ''), true],
  [person('', '王敏', '13700000001'), person(null, '王敏 ', '13700000001'), true],
  [person('', '王敏', '13700000001'), person('', '王敏', '13700000002'), false],
  [person('', '王敏', ''), person('', '李雯', ''), false],
])('%o and %o are one person: %s', (one, other, isSame) => {
  expect(isSamePerson(one, other)).toBe(isSame)
})
