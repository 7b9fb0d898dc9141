/*
 * Serves the staff's daily reports: reading them, ticking off the days of a month, totalling a
 * period by store, writing, editing, reviewing and commenting. A report is found by its author and
 * day or by its id, always in the business's own `dailyReports` table, which the handlers change
 * in place. What a form sends is kept whole in `filled`, and a few numbers are copied out of it
 * for the store totals. A report without `filled` has its counts worked out from the orders of its
 * day. Reports shown in full pass through `told`, which lays their values over the layout.
 */
import { countGroups, plan, summary } from '../../../src/modules/daily-reports/counts.ts'
import type { Layout, DailyReport as Told } from '../../../src/modules/daily-reports/records.ts'
import type { Business } from '../../business/business.ts'
import { dayText, period, within } from '../../business/calendar.ts'
import { type DailyReport, dailyReports } from '../../business/daily-reports.ts'
import { total } from '../../business/money.ts'
import type { Staff } from '../../business/staff.ts'
import { stores } from '../../business/stores.ts'
import { type Endpoint, get, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { ordersIn } from '../reports/figures.ts'
import { originsOf } from '../reports/origins.ts'

/** How this business wants its reports: some groups, and names of its own. */
const layout: Layout = {
  ...Object.fromEntries(
    [...countGroups.flatMap(({ counts }) => counts), ...summary, ...plan].map(({ named, label }) => [named, label]),
  ),
  fUserdesc1Receptionname: '电话客',
  fUserdesc2Receptionname: '小区客',
  fUserdesc3Receptionname: '网络客',
  fUserdesc4Receptionname: '工长客',
  fUserCustomTitle1: '增资数(个)',
  fUserCustomTitle2: '行动数(次)',
  fUserdesc1summary: '总结',
  fUserdesc1plan: '计划',
  bshowReception1: 1,
  bshowReception2: 0,
  bshowCustfrom: 1,
  bshowCustfrom1: 0,
  bshowBill1: 0,
  bshowBill2: 0,
  bshowResource: 0,
  bshowAction: 0,
  bshowfUsersummary2: 1,
  bshowfUsersummary3: 0,
  bshowfUserPlan2: 1,
  bshowfUserPlan3: 0,
}
/**
 * The layout alone answers a request for a blank form, and `told` spreads it under each report, so
 * both carry the same labels and switches.
 */
const setUp = { ...layout, bEditbranch: true }

/**
 * All groups in one flat list. `told` and `sent` both walk it, so a count added to a group is
 * accepted from the form and sent back without a further change here.
 */
const counts = countGroups.flatMap((group) => group.counts)
const texts = [...summary, ...plan]
/**
 * A key that was not sent counts as 0, and so does an empty text, because Number('') is 0.
 */
const numbers = (filled: Record<string, string>, keys: string[]) => total(keys.map((key) => Number(filled[key] ?? 0)))

/** What a report counts, by the names that it is sent under. */
function filledOf(business: Business, report: DailyReport): Record<string, string> {
  // Numbers that somebody filled in win: orders written later on that day no longer change such a
  // report.
  if (report.filled) return report.filled
  const { by, day } = report
  // The period starts and ends on the same day, so it covers just the day of the report. The
  // seller is compared as an object, not by id.
  const sold = ordersIn(business, { start: day, end: day }).filter(({ seller }) => seller === by)
  const { atOnce, later, referred, again } = originsOf(business, sold)
  // The keys have to be those of `counts` and `texts`, since `told` looks the values up by them. A
  // count that is left out here reaches the reader as null.
  return {
    fRealCustQty: String(report.oldCustomers),
    fRealAddPre: String(report.opportunities),
    fRealNewCustQty: String(report.newCustomers),
    FNaturalCustIntroductionQty: String(report.newCustomers),
    fRealRemainMob: String(report.phones),
    fRealSceneOrder: String(atOnce),
    fRealAddPreOrder: String(later),
    fRealIntroduceOrder: String(referred),
    fRealContinueOrder: String(again),
    fRemark: report.summary,
  }
}

/**
 * The groups are picked by position: group 0 is added to the new customers for the reception
 * total, and group 2 makes up the orders. Reordering `countGroups` would change both totals and
 * the rate without any type error.
 */
function told(business: Business, report: DailyReport): Told {
  const filled = filledOf(business, report)
  const received =
    report.newCustomers +
    numbers(
      filled,
      (countGroups[0]?.counts ?? []).map(({ key }) => key),
    )
  const ordered = numbers(
    filled,
    (countGroups[2]?.counts ?? []).map(({ key }) => key),
  )
  // Later spreads win, so the report's own values replace anything of the same name in the layout.
  // A count goes out under `read` where it has one, otherwise under its key. An empty or absent
  // count becomes null, but a sent '0' stays 0, because it is a text with something in it. The
  // rate is a percentage: 3 orders from 12 receptions give 25, and no receptions give 0 instead of
  // a division by zero.
  return {
    ...setUp,
    ...Object.fromEntries(counts.map(({ key, read }) => [read ?? key, filled[key] ? Number(filled[key]) : null])),
    ...Object.fromEntries(texts.map(({ key, read }) => [read, filled[key] || null])),
    Id: Number(report.id),
    FDate: `${report.day}T00:00:00`,
    JobNum: report.by.id,
    StaffName: report.by.name,
    AvatarUrl: report.by.avatar || null,
    FBranchCode: report.store.id,
    BranchName: report.store.name,
    FDianPin: report.review || null,
    TotalNumberReception: received,
    TotalNumberBilling: ordered,
    CloseRate: received ? (ordered / received) * 100 : 0,
  }
}

/**
 * Adding and editing take the same fields. All of them end up in `filled`, also those that nothing
 * here reads by name.
 */
const sent = ['fBranchCode', 'FBranchCodeOld', 'fDate', ...counts.map(({ key }) => key), ...texts.map(({ key }) => key)]

export function endpoints(business: Business): Endpoint[] {
  const { all, find, now } = business
  // This has to be the live table and not a copy, because adding a report unshifts into what it
  // returns.
  const reports = () => all(dailyReports)
  const reportsIn = (kind: string, index: string) => {
    // Kinds run from '1' to '4', and the index is '0' or negative: '-1' passes, '1' throws.
    if (!/^[1-4]$/.test(kind) || !/^(0|-\d+)$/.test(index)) throw new Misuse(`period ${index} of kind "${kind}"`)
    const time = period(now(), kind, Number(index))
    return reports().filter(({ day }) => within(day, time))
  }
  // There is one report at most for a person and a day, as long as reports are added through the
  // check in '/daily/add'. Editing relies on that, since the first match is taken.
  const of = (me: Staff, day: string) => reports().find((report) => report.by === me && report.day === day)
  // Turns the sent texts into the fields of a report. The store is undefined when the code is not
  // known, and both callers take it out with a default that only steps in for undefined. An empty
  // number becomes 0.
  const fill = (fields: Record<string, string>) => ({
    store: find(stores, fields.fBranchCode),
    oldCustomers: Number(fields.fRealCustQty),
    opportunities: Number(fields.fRealAddPre),
    newCustomers: Number(fields.fRealNewCustQty),
    phones: Number(fields.fRealRemainMob),
    summary: fields.fRemark ?? '',
    filled: fields,
  })

  return [
    get('/daily/getdetail2', ['id'], ({ id }) => {
      // The id '-1' stands for no report at all and is answered with the blank form, in a list of
      // one like a real report.
      if (id === '-1') return ok([setUp])
      const report = find(dailyReports, id)
      return report ? ok([told(business, report)]) : refused('日报不存在！')
    }),
    get('/daily/getdetailbydate', ['date'], ({ date }, me) => {
      const report = of(me, date)
      return ok(report ? [told(business, report)] : [])
    }),
    get('/daily/getlistbymonth2', ['fdate'], ({ fdate }, me) => {
      // Only the year and the month of `fdate` count. Months are sent from 1, while Date counts
      // them from 0, so day 0 of `month` is the last day of the month that was asked for: February
      // of a leap year gives 29 entries.
      const [year = 0, month = 0] = fdate.split('-').map(Number)
      const days = Array.from(
        { length: new Date(year, month, 0).getDate() },
        (_, at) => new Date(year, month - 1, at + 1),
      )
      return ok(days.map((day) => ({ Everday: dayText(day), IsHas: !!of(me, dayText(day)) })))
    }),
    get('/daily/GetDailyListByComCodeTotal', ['dtdtype', 'pageIndex'], ({ dtdtype, pageIndex }) => {
      const found = reportsIn(dtdtype, pageIndex)
      return ok(
        all(stores).map((store) => {
          // A store without reports in the period still gets its row.
          const own = found.filter((report) => report.store === store)
          const sum = (of: 'oldCustomers' | 'opportunities' | 'newCustomers' | 'phones') =>
            total(own.map((one) => one[of]))
          // The divisor of the rate below, which is a percentage with one decimal: 7 phones from
          // 12 new customers give 583 after rounding, then 58.3. Without new customers the rate is
          // null.
          const fresh = sum('newCustomers')
          return {
            ComCode: store.id,
            ComName: store.name,
            FIncst: sum('oldCustomers') + sum('opportunities') + fresh,
            FOldCst: sum('oldCustomers'),
            FPreCst: sum('opportunities'),
            FNewCst: fresh,
            FTelCst: sum('phones'),
            LiuDianRate: fresh ? Math.round((sum('phones') / fresh) * 1000) / 10 : null,
          }
        }),
      )
    }),
    get('/daily/getlistbydt', ['ComCode', 'DtdType', 'pageindex'], ({ ComCode, DtdType, pageindex }) =>
      ok(
        reportsIn(DtdType, pageindex)
          .filter(({ store }) => store.id === ComCode)
          .map((report) => told(business, report)),
      ),
    ),
    post('/daily/add', sent, (fields, me) => {
      const { fDate: day = '' } = fields
      if (of(me, day)) return refused('当天已经填写日报，不能重复添加！')
      // One above the highest id, compared as numbers, because as text '9' would come after '10'.
      const id = String(Math.max(...reports().map((report) => Number(report.id))) + 1)
      // A report goes to the author's own store when the sent code names none.
      const { store = me.store, ...filled } = fill(fields)
      reports().unshift({ id, by: me, store, day, review: '', comments: [], ...filled })
      return ok(null, '添加日报成功！')
    }),
    post('/daily/edit', sent, (fields, me) => {
      // Found by the sender and the sent day, so people reach only their own reports here, and an
      // edit cannot move a report to another day.
      const report = of(me, fields.fDate ?? '')
      if (!report) return refused('日报不存在！')
      const { store = report.store, ...filled } = fill(fields)
      // Changed in place: id, author, day, review and comments stay as they were.
      Object.assign(report, { store, ...filled })
      return ok(null, '修改日报成功！')
    }),
    post('/Daily/DianPin', ['fBranchCode', 'JobNum', 'fDate', 'fDianPin'], ({ JobNum, fDate, fDianPin }, me) => {
      // The reviewer names the author and the day. A report that is not there counts as misuse of
      // the endpoint and not as a refusal to show to the user.
      const report = reports().find(({ by, day }) => by.id === JobNum && day === fDate)
      if (!report) throw new Misuse(`there is no report of "${JobNum}" on "${fDate}"`)
      if (me.role !== 'manager') return refused('没有[点评日报]权限,请联系管理员')
      report.review = fDianPin
      return ok(null, '点评成功！')
    }),
    get('/comment/getlist', ['TargetId', 'TargetType'], ({ TargetId }) => {
      // An unknown id gives an empty list, not an error.
      const comments = find(dailyReports, TargetId)?.comments ?? []
      return ok({
        list: comments.map(({ by, time, text }) => ({
          HeadPortrait: by.portrait || null,
          UserName: by.name,
          CreationDate: time,
          Contents: text,
        })),
      })
    }),
    post('/comment/add', ['TargetId', 'TargetCreater', 'TargetType', 'Contents'], ({ TargetId, Contents }, by) => {
      // The author is kept as the staff object, so the list shows the name and portrait of the
      // moment. The time keeps the hours and minutes only, such as 09:05.
      find(dailyReports, TargetId)?.comments.push({
        by,
        time: `${dayText(now())} ${now().toTimeString().slice(0, 5)}`,
        text: Contents,
      })
      return ok(null, '评论成功！')
    }),
  ]
}
