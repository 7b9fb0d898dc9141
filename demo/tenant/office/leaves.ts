/*
 * Lets staff ask for leave, look at their requests and withdraw them, and serves a fixed set of
 * announcements. Requests live in the business's `leaves` table, which is changed in place, newest
 * first. Whether `granted` is undefined, true or false decides both the status that `told` sends
 * and the list in which a request appears.
 */
import { type LeaveRequest, leaveTypes } from '../../../src/modules/leave/records.ts'
import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { type Leave, leaves } from '../../business/leaves.ts'
import { type Endpoint, get, ok, post, refused } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'

/**
 * Undecided gives 0, granted 1 and turned down -1. The type goes out as its place in `leaveTypes`,
 * written as text, and the length in hours at 8 a day, so 2 days give 16. Until somebody has
 * decided, the author's superior stands as the auditor.
 */
const told = (leave: Leave): LeaveRequest => ({
  Id: leave.id,
  Creater: leave.by.id,
  LeaveType: String(leaveTypes.indexOf(leave.kind)),
  Status: leave.granted === undefined ? 0 : leave.granted ? 1 : -1,
  BranchCode: leave.by.store.name,
  BeginTime: leave.begins.replace('T', ' '),
  EndTime: leave.ends.replace('T', ' '),
  TimeLength: leave.days * 8,
  Cause: leave.cause,
  Auditor: (leave.decidedBy ?? leave.by.superior)?.name ?? null,
  Opinion: leave.opinion || null,
  CreationDate: leave.written,
})

/**
 * Title, age in days and text. The age is taken off today's date when the list is asked for, so
 * the announcements never grow older.
 */
const announcements = [
  ['周年庆活动物料到店', 3, '活动物料已发往各店，请于收到当天上墙，并把门头照片发到群里。\n破损的联系市场部补发。'],
  ['新品“云朵”系列培训', 9, '周三晚七点线上培训，讲面料、内芯和保养。请各店至少两人参加。'],
  ['年度盘点安排', 20, '本月最后一天闭店后开始盘点，仓库与门店同时进行，次日中午前交表。'],
] as const

export const endpoints = ({ all, find, now, today }: Business): Endpoint[] => [
  get('/leave/getlist', ['creater', 'isAudit'], ({ creater, isAudit }) =>
    ok(
      all(leaves)
        .filter(({ by, granted }) => by.id === creater && String(granted !== undefined) === isAudit)
        .map(told),
    ),
  ),
  get('/leave/getdetail', ['id'], ({ id }) => {
    const leave = find(leaves, id)
    return leave ? ok([told(leave)]) : refused('请假单不存在！')
  }),
  get('/leave/delete', ['id', 'creater'], ({ id, creater }) => {
    const leave = find(leaves, id)
    // An unknown request and one of another creator get the same refusal.
    if (!leave || leave.by.id !== creater) return refused('只能撤销自己的请假！')
    all(leaves).splice(all(leaves).indexOf(leave), 1)
    return ok(null, '撤销请假成功！')
  }),
  post('/leave/add', ['Cause', 'BeginTime', 'EndTime', 'BranchCode', 'LeaveType', 'Copyfor'], (fields, by) => {
    const { Cause, BeginTime, EndTime, LeaveType } = fields
    // The type comes in by its name, whereas `told` sends its position.
    if (!leaveTypes.includes(LeaveType)) return refused('请选择请假类型')
    // The 0 covers an empty table, where the first request gets the id '1'.
    const id = String(Math.max(0, ...all(leaves).map((leave) => Number(leave.id))) + 1)
    // `granted` is left out on purpose of the status: undefined means that nobody has decided yet.
    all(leaves).unshift({
      id,
      by,
      kind: LeaveType,
      begins: BeginTime,
      ends: EndTime,
      days: 1,
      cause: Cause,
      written: timeText(now()),
      opinion: '',
    })
    return ok(null, '申请请假成功！')
  }),
  get('/announcements/getlist', ['pagesize', 'pageindex'], ({ pagesize, pageindex }) => {
    const list = announcements.map(([Title, days, Comment]) => ({
      Title,
      CreationDate: timeText(new Date(today.getTime() - days * 86_400_000)),
      Comment,
    }))
    // The total counts the whole list, not the page.
    return ok({ list: pageOf(list, pageindex, pagesize), total: list.length })
  }),
]
