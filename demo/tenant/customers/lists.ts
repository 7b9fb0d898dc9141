import type { Opportunity } from '../../../src/modules/customers/records.ts'
import { followUps, lastContact, receptions } from '../../business/activities.ts'
import type { Business } from '../../business/business.ts'
import { type Customer, customers, grades } from '../../business/customers.ts'
import type { Staff } from '../../business/staff.ts'
import { type Endpoint, Misuse, ok, post } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'
import { isWorkedOn } from './statistics.ts'

type Test = (customer: Customer) => boolean

const oneOf = <T extends string>(name: string, value: string, known: readonly T[]): T => {
  const found = known.find((one) => one === value)
  if (found === undefined) throw new Misuse(`${name} is "${value}"; there are ${known.join(', ')}`)
  return found
}

/** Whose customers: everybody's, those that one helps with, or one's own. */
const scopes: Record<'ALL' | 'HELP' | 'MY', (me: Staff) => Test> = {
  ALL: () => () => true,
  HELP: (me) => (one) => one.assistants.includes(me),
  MY: (me) => (one) => one.seller === me,
}

/** Tags travel as 'T0101','T0203': whoever has one of them counts. */
function markedWith(selection: string, count: string): Test {
  const codes = selection ? selection.split(',') : []
  if (codes.length !== Number(count)) throw new Misuse(`${count} tags are told, and ${codes.length} sent`)
  if (codes.some((code) => !/^'[^']+'$/.test(code))) throw new Misuse(`the tags are ${selection}`)
  return ({ tags }) => !codes.length || tags.some(({ id }) => codes.includes(`'${id}'`))
}

const named =
  (text: string): Test =>
  ({ name, mobile }) =>
    name.includes(text) || mobile.includes(text)

export function endpoints(business: Business): Endpoint[] {
  const { all, now } = business
  const daysSince = (time: string) => Math.floor((now().getTime() - Date.parse(time.replace(' ', 'T'))) / 86_400_000)
  const countOf = (activities: { customer: Customer }[], customer: Customer) =>
    activities.filter((one) => one.customer === customer).length

  const opportunity = (one: Customer): Opportunity => {
    const [comment] = one.comments
    return {
      CustCode: one.id,
      fPreCode: one.opportunity,
      CustName: one.name,
      CustMob: one.mobile || null,
      CustTel: one.wechat || null,
      CustAddress: one.address || null,
      HeadPortrait: one.portrait || null,
      StaffName: one.seller?.name ?? null,
      ComName: one.store.name,
      comCode: one.store.id,
      CDesc: one.wants,
      CustGrade: one.grade,
      CustFrom: one.source,
      STime: lastContact(business, one) || null,
      fPreListCS: countOf(all(receptions), one),
      fFollowCS: countOf(all(followUps), one),
      fJdDPState: comment ? '已点评' : '未点评',
      fDPUserName: comment?.by.name ?? null,
      fDPDate: comment?.time ?? null,
      fDPDateDiff: comment ? daysSince(comment.time) : null,
      fJdProcessDP: comment?.text ?? null,
    }
  }

  /** Comments of the last so many days, or older ones. */
  const commentedOn = (state: string, days: string, direction: string): Test => {
    const wanted = oneOf('strJDdpType', state, ['全部', '未点评', '已点评'])
    const isWithin = oneOf('strJdDPOverDayType', direction, ['以内', '以前']) === '以内'
    return ({ comments: [comment] }) => {
      if (wanted !== '全部' && !!comment !== (wanted === '已点评')) return false
      return !Number(days) || (!!comment && daysSince(comment.time) <= Number(days) === isWithin)
    }
  }

  return [
    post(
      '/precustomer/getprecustomerlist',
      [
        ...(['strCustGrade', 'strSearchCondition', 'followDataType', 'folowDayType', 'strTagCode'] as const),
        ...(['CodeCount', 'PageSize', 'PageIndex', 'comCode', 'strJob', 'iOverDay', 'strjobnum'] as const),
        ...(['strJDdpType', 'iJdDPOverDay', 'strJdDPOverDayType'] as const),
      ],
      (asked, me) => {
        const grade = oneOf('strCustGrade', asked.strCustGrade, grades)
        const tests: Test[] = [
          (one) => isWorkedOn(one) && one.grade === grade,
          named(asked.strSearchCondition),
          markedWith(asked.strTagCode, asked.CodeCount),
          scopes[oneOf('strJob', asked.strJob, ['ALL', 'HELP', 'MY'])](me),
          ({ store, seller }) =>
            ['', store.id].includes(asked.comCode) && ['', seller?.id ?? ''].includes(asked.strjobnum),
          (one) => !Number(asked.iOverDay) || daysSince(lastContact(business, one)) > Number(asked.iOverDay),
          commentedOn(asked.strJDdpType, asked.iJdDPOverDay, asked.strJdDPOverDayType),
        ]
        const found = all(customers).filter((one) => tests.every((passes) => passes(one)))
        return ok({ list: pageOf(found, asked.PageIndex, asked.PageSize).map(opportunity), total: found.length })
      },
    ),
  ]
}
