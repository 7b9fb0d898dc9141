/*
 * Answers for the list of computers that ask for access, the decision on a request, and the
 * withdrawal of an access. A request starts as 申请中 and is decided once, to 已生效 or 已拒绝; only one in
 * force can become 已失效. Records change in place and are never removed, so they move from one tab
 * of the list to another.
 */
import type { ComputerAccess } from '../../../src/modules/administration/records.ts'
import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { type Computer, computers } from '../../business/computers.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'

const told = (computer: Computer): ComputerAccess => ({
  billNO: computer.id,
  ApplyUser: computer.by.name,
  fstate: computer.state,
  ComName: computer.by.store.name,
  userName: computer.user.name,
  Auser: computer.decidedBy?.name ?? null,
  ApproveDate: computer.decided ?? null,
  CreateTime: computer.written,
  Mac: computer.mac,
})
/**
 * Serves twice: to filter the list by tab, and to give the state that a decision leads to.
 */
const tabs: Record<string, Computer['state']> = {
  unlock: '申请中',
  lock: '已生效',
  refuse: '已拒绝',
  ineffective: '已失效',
}

export const endpoints = ({ all, find, now }: Business): Endpoint[] => [
  post('/mac/GetMacMstList', ['strQuery', 'strtype'], ({ strQuery, strtype }) => {
    // A tab that doesn't exist is a mistake of the asking program, so it is thrown as Misuse and
    // not answered as a refusal.
    if (!tabs[strtype]) throw new Misuse(`there is no tab "${strtype}"`)
    // Addresses are searched in capitals, names as typed. An empty query finds the whole tab.
    const found = all(computers).filter(
      ({ state, mac, by }) =>
        state === tabs[strtype] && (mac.includes(strQuery.toUpperCase()) || by.name.includes(strQuery)),
    )
    return ok({ list: found.map(told) })
  }),
  post('/mac/ApproveLockMac', ['strbillNo', 'strtype'], ({ strbillNo, strtype }, decidedBy) => {
    if (strtype !== 'lock' && strtype !== 'refuse') throw new Misuse(`nobody decides "${strtype}"`)
    const computer = find(computers, strbillNo)
    // Refuses an unknown number as well as a second decision, since both give a state other than
    // 申请中.
    if (computer?.state !== '申请中') return refused('该申请已经处理！')
    Object.assign(computer, { state: tabs[strtype], decidedBy, decided: timeText(now()) })
    return ok(null, strtype === 'lock' ? '审核通过！' : '已拒绝申请！')
  }),
  post('/mac/DelMac', ['sMac'], ({ sMac }) => {
    // The state is part of the search, so deleting the same address twice is refused the second
    // time unless another record with it is in force.
    const computer = all(computers).find(({ mac, state }) => mac === sMac && state === '已生效')
    if (!computer) return refused('该MAC已经失效！')
    computer.state = '已失效'
    return ok(null, '删除成功！')
  }),
]
