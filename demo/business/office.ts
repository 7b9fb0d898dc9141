/*
 * Makes up the records of office life: daily visitor reports, appointments, leave requests and
 * notices. Each list is built by a callback that is handed today's date and access to the other
 * lists, and for the reports a source of chance as well. People are written in by their UserID and
 * customers by their details, so the records hold plain values rather than links. Times are
 * counted from today, so the lists move along with it.
 */
import { records } from './business.ts'
import { daysBefore, daysFrom, dayText, timeText } from './calendar.ts'
import { customers } from './customers.ts'
import { orders } from './orders.ts'
import { sellers } from './sale-plans.ts'
import { type Staff, staff } from './staff.ts'

/** One person's report of one day: how many came, and who they were. */
export interface DailyReport {
  Id: number
  JobNum: string
  StaffName: string
  FBranchCode: string
  BranchName: string
  FDate: string
  /** Old customers, prospective ones, new ones, and those who left a phone number. */
  FRealCustQty: number
  FRealAddPre: number
  FRealNewCustQty: number
  FRealRemainMob: number
  FRemark: string
}

const summaries = [
  '今天周边小区交房，客流比平时多。',
  '两组客户约了周末复看。',
  '沙发区新陈列反响不错。',
  '下雨客流少，整理了客户资料。',
]

export const dailyReports = records<DailyReport>('daily reports', ({ today, all }, chance) => {
  const selling = sellers({ all })
  // Day 0 is today. For the first 30 days every seller reports; before that one in three does, in
  // turn: on day 31 those at positions 1, 4, 7 and so on, because 31 % 3 is 1.
  return Array.from({ length: 420 }, (_, days) => days).flatMap((days) =>
    selling
      .filter((_, index) => days < 30 || index % 3 === days % 3)
      .map((seller, index) => {
        // Drawn ahead of the record because it is also the upper limit for FRealRemainMob: no more
        // new customers can leave a number than came.
        const FRealNewCustQty = chance.between(1, 5)
        // The index counts the sellers left after the filter, so day 31 starts with Id 311. Ids
        // stay unique as long as no day has more than ten reports.
        return {
          Id: days * 10 + index + 1,
          JobNum: seller.UserID,
          StaffName: seller.UserName,
          FBranchCode: seller.UserComCode,
          BranchName: seller.UserAdress,
          FDate: dayText(daysFrom(today, -days)),
          FRealCustQty: chance.between(0, 2),
          FRealAddPre: chance.between(0, 3),
          FRealNewCustQty,
          FRealRemainMob: chance.between(0, FRealNewCustQty),
          FRemark: chance.oneOf(summaries),
        }
      }),
  )
})

export interface ScheduleItem {
  Id: number
  /** Whose it is. */
  JobNum: string
  /**
   * The customer's name, as are the place and phone below; all three are empty if there is no
   * customer.
   */
  Name: string
  Place: string
  Phone: string
  Title: string
  BeginTime: string
  EndTime: string
  RemindTime: string
  Remarks: string
}

/** Day from today, hours, title. */
const plans: [day: number, from: number, to: number, title: string][] = [
  [0, 10, 11, '上门量房：客厅与主卧'],
  [0, 15.5, 16, '到店确认餐桌岩板花色'],
  [1, 9.5, 10, '晨会：周末活动分工'],
  [1, 14, 15.5, '陪客户看沙发布样'],
  [2, 11, 11.5, '回访：床垫试睡一周'],
  [3, 16, 17, '送货安装，到场验收'],
  [-1, 10, 11, '电话跟进：电视柜尺寸'],
  [-2, 15, 16, '设计师到店看新品'],
]

/**
 * Everybody gets the same plans, with other customers. Ids leave room for 99 plans a person: the
 * second person's start at 101.
 */
export const schedule = records<ScheduleItem>('schedule', ({ today, all }) =>
  all(staff).flatMap((member, who) =>
    plans.map(([day, from, to, Title], index) => {
      const known = all(customers)
      // Moves on by five customers a person and wraps around at the end: the first person gets
      // customers 0 to 7, the second 5 to 12. With no customers the index is NaN and the lookup
      // gives undefined, hence the fallbacks below.
      const customer = known[(who * 5 + index) % known.length]
      return {
        Id: who * 100 + index + 1,
        JobNum: member.UserID,
        Name: customer?.CustName ?? '',
        Place: customer?.CustAddress ?? '',
        Phone: customer?.CustMob ?? '',
        Title,
        BeginTime: timeText(daysFrom(today, day, from)),
        EndTime: timeText(daysFrom(today, day, to)),
        RemindTime: timeText(daysFrom(today, day, from - 0.5)),
        Remarks: '',
      }
    }),
  ),
)

export interface Leave {
  Id: number
  Creater: string
  CreaterName: string
  LeaveType: string
  /** 0 while it waits for a decision. */
  Status: number
  BranchCode: string
  BeginTime: string
  EndTime: string
  /** In days. */
  TimeLength: number
  Cause: string
  CreationDate: string
}

export const leaves = records<Leave>('leaves', ({ today, all }) => {
  // The UserID must be one of the staff's, since the member's fields are read without a check.
  const leave = (Id: number, UserID: string, LeaveType: string, Status: number, day: number, Cause: string): Leave => {
    const member = all(staff).find((one) => one.UserID === UserID) as Staff
    // One working day from 9 to 18, which is why TimeLength is 1. It is asked for at 17 on the day
    // before the leave or yesterday, whichever is earlier: leave in 2 days gives min(2, 0) - 1 =
    // -1, leave 6 days ago gives -7.
    return {
      Id,
      Creater: UserID,
      CreaterName: member.UserName,
      LeaveType,
      Status,
      BranchCode: member.UserComCode,
      BeginTime: timeText(daysFrom(today, day, 9)),
      EndTime: timeText(daysFrom(today, day, 18)),
      TimeLength: 1,
      Cause,
      CreationDate: timeText(daysFrom(today, Math.min(day, 0) - 1, 17)),
    }
  }
  // Highest Id first. The two still to come wait for a decision; the past one has its decision.
  return [
    leave(3, 'FT002', '事假', 0, 2, '家里装宽带'),
    leave(2, 'LG002', '年假', 0, 5, '陪家人出行'),
    leave(1, 'NS002', '病假', 1, -6, '感冒发烧'),
  ]
})

export interface Notice {
  fID: number
  fKEY: string
  fSendUserName: string
  fSendTime: string
  fRemark: string
  HeadPortrait: string
  /** To whom, and whether they have read it. */
  JobNum: string
  readed: boolean
}

export const notices = records<Notice>('notices', ({ today, all }) =>
  all(staff).flatMap((member, who) => {
    const order = all(orders)[who]
    // Days count from today here, so past ones are negative, and the sign is turned for daysBefore
    // below.
    const texts: [title: string, sender: string, day: number, text: string, readed: boolean][] = [
      ['新订单', '系统', 0, `客户订单 ${order?.SO} 已建立，请及时跟进。`, false],
      ['门店活动', '李雯', 0, '本周六门店活动，请提前一天完成样品清洁。', false],
      ['到货通知', '陈国栋', -1, '云朵三人布艺沙发到货 6 件，可以安排配送。', who % 2 === 0],
      ['月末对账', '吴静', -2, '上月收款单请在今天下班前核对完毕。', who % 3 === 0],
      ['价目表更新', '系统', -5, '新版价目表已生效。', true],
    ]
    // Each notice is half an hour earlier in the day than the one before it: the third, with day
    // -1 and index 2, is dated yesterday at 8.
    return texts.map(([fKEY, fSendUserName, day, fRemark, readed], index) => ({
      fID: who * 100 + index + 1,
      fKEY,
      fSendUserName,
      fSendTime: timeText(daysBefore(today, -day, 9 - index / 2)),
      fRemark,
      HeadPortrait: '',
      JobNum: member.UserID,
      readed,
    }))
  }),
)
