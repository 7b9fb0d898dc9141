import type {
  CustomerRow,
  OldCustomer,
  Opportunity,
  Outcome,
  PoolCustomer,
} from '../../../src/modules/customers/records.ts'
import { followUps, lastContact, receptions } from '../../business/activities.ts'
import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { type Customer, customers, grades } from '../../business/customers.ts'
import { pointsLeft } from '../../business/exchanges.ts'
import { total } from '../../business/money.ts'
import { ordersOf, orderTotal } from '../../business/orders.ts'
import { type Staff, staff } from '../../business/staff.ts'
import { type Endpoint, get, getOrPost, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'
import { returnsIn } from './anniversaries.ts'
import { isInPool, isWorkedOn, outcomes } from './statistics.ts'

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

const kindNames: Record<string, string> = { buyer: '老客户', designer: '设计师' }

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
  const daysSince = (time: string) =>
    (Date.parse(timeText(now()).slice(0, 10)) - Date.parse(time.slice(0, 10))) / 86_400_000
  const countOf = (activities: { customer: Customer }[], customer: Customer) =>
    activities.filter((one) => one.customer === customer).length

  const row = (one: Customer): CustomerRow => ({
    CustCode: one.id,
    fPreCode: one.opportunity,
    CustName: one.name,
    CustMob: one.mobile || null,
    CustTel: one.wechat || null,
    CustAddress: one.address || null,
    HeadPortrait: one.portrait || null,
    StaffName: one.seller?.name ?? null,
    ComName: one.store.name,
  })
  const outcome = (one: Customer): Outcome => ({ ...row(one), STime: lastContact(business, one) || null })
  const prospect = (one: Customer): PoolCustomer => ({
    ...outcome(one),
    CustGrade: one.grade,
    CustFrom: one.source,
    fPreListCS: countOf(all(receptions), one),
    fFollowCS: countOf(all(followUps), one),
  })
  const buyer = (one: Customer) => ({ ...row(one), comCode: one.store.id, CDesc: one.store.name })

  const oldCustomer = (one: Customer): OldCustomer => {
    const bought = ordersOf(business, one)
    return {
      ...buyer(one),
      points: pointsLeft(business, one),
      sumDisAmount: total(bought.map(orderTotal)),
      PYTime: bought[0]?.written ?? null,
      CustType: kindNames[one.kind] ?? null,
    }
  }
  const opportunity = (one: Customer): Opportunity => {
    const [comment] = one.comments
    return {
      ...buyer(one),
      ...prospect(one),
      fJdDPState: comment ? '已点评' : '未点评',
      fDPUserName: comment?.by.name ?? null,
      fDPDate: comment?.time ?? null,
      fDPDateDiff: comment ? daysSince(comment.time) : null,
      fJdProcessDP: comment?.text ?? null,
    }
  }

  /** Comments of the last so many days, or older ones. */
  const commentedOn = (state = '全部', days = '0', direction = '以内'): Test => {
    const wanted = oneOf('strJDdpType', state, ['全部', '未点评', '已点评'])
    const isWithin = oneOf('strJdDPOverDayType', direction, ['以内', '以前']) === '以内'
    return ({ comments: [comment] }) => {
      if (wanted !== '全部' && !!comment !== (wanted === '已点评')) return false
      return !Number(days) || (!!comment && daysSince(comment.time) <= Number(days) === isWithin)
    }
  }

  /** Whose anniversary of this kind returns in the period that a figure counted. */
  const celebrates = (period: string, day: string): Test => {
    const is = returnsIn(business, period)
    const dates: Record<string, (one: Customer) => string | undefined> = {
      生日: ({ birthday }) => birthday?.date,
      乔迁日: ({ movedIn }) => movedIn?.date,
      结婚纪念日: ({ wedding }) => wedding?.date,
    }
    return (one) => !period || is(dates[day]?.(one))
  }
  const kinds: Record<string, Test> = {
    '-1': ({ kind }) => kind === 'buyer',
    0: isWorkedOn,
    2: ({ kind }) => kind === 'designer',
  }

  /** Whoever came last stands first. */
  const newest = (some: Customer[]) => some.sort((one, other) => other.firstCame.localeCompare(one.firstCame))

  return [
    get('/precustomer/getlist', ['pageindex', 'pagesize'], ({ pageindex, pagesize }) => {
      const found = all(customers).filter(isWorkedOn)
      return ok({ list: pageOf(found, pageindex, pagesize).map(opportunity), total: found.length })
    }),
    getOrPost(
      '/precustomer/getcustomerlist',
      [
        ...(['search', 'followDataType?', 'folowDayType?', 'tagCodes?', 'CodeNum?', 'pageindex', 'pagesize'] as const),
        ...(['custtype', 'comCode?', 'strJob?', 'strjobnum?'] as const),
      ],
      (asked, me) => {
        const tests: Test[] = [
          kinds[oneOf('custtype', asked.custtype, ['-1', '0', '2'])] as Test,
          named(asked.search),
          markedWith(asked.tagCodes ?? '', asked.CodeNum ?? '0'),
          scopes[oneOf('strJob', asked.strJob ?? 'ALL', ['ALL', 'HELP', 'MY'])](me),
          ({ store, seller }) =>
            ['', store.id].includes(asked.comCode ?? '') && (!asked.strjobnum || asked.strjobnum === seller?.id),
          celebrates(asked.followDataType ?? '', asked.folowDayType ?? ''),
        ]
        const found = all(customers).filter((one) => tests.every((passes) => passes(one)))
        return ok({ list: pageOf(found, asked.pageindex, asked.pagesize).map(oldCustomer), total: found.length })
      },
    ),
    getOrPost(
      '/precustomer/GetPreCstDealLossList',
      [
        ...(['CustStateType', 'pagesize', 'pageIndex', 'DtdType', 'DtdTypeIndex', 'custtype'] as const),
        ...(['comCode?', 'strBdate?', 'strEDate?'] as const),
      ],
      ({ CustStateType, pagesize, pageIndex, comCode = '', strBdate, strEDate }) => {
        const time = { start: strBdate || '2000-01-01', end: strEDate || '2999-12-31' }
        const test = outcomes(business, time)[oneOf('CustStateType', CustStateType, ['valid', 'deal', 'loss'])]
        const found = all(customers).filter((one) => ['', one.store.id].includes(comCode) && test(one))
        return ok({ list: pageOf(found, pageIndex, pagesize).map(outcome), total: found.length })
      },
    ),
    post(
      '/PreCustomer/GetPreCustomerListPublic',
      [
        ...(['strCustGrade', 'strSearchCondition', 'followDataType', 'folowDayType', 'strTagCode'] as const),
        ...(['CodeCount', 'PageIndex', 'PageSize', 'iOverDay'] as const),
      ],
      (asked) => {
        const tests: Test[] = [
          isInPool,
          ({ grade }) => grade === oneOf('strCustGrade', asked.strCustGrade, grades),
          named(asked.strSearchCondition),
          markedWith(asked.strTagCode, asked.CodeCount),
          (one) => !Number(asked.iOverDay) || daysSince(lastContact(business, one)) > Number(asked.iOverDay),
        ]
        const found = newest(all(customers).filter((one) => tests.every((passes) => passes(one))))
        return ok({ list: pageOf(found, asked.PageIndex, asked.PageSize).map(prospect), total: found.length })
      },
    ),
    /** One code as it is, or several as a JSON text. */
    post('/PreCustomer/MovePublicCustToJobNum', ['fPreCode', 'strJobNum'], ({ fPreCode, strJobNum }) => {
      const codes: string[] = fPreCode.startsWith('[') ? JSON.parse(fPreCode) : [fPreCode]
      const seller = business.find(staff, strJobNum)
      const chosen = all(customers).filter((one) => codes.includes(one.opportunity))
      if (!seller || !chosen.length) return refused('请选择要分配的客户和导购！')
      const taken = chosen.find((one) => !isInPool(one))
      if (taken) return refused(`客户${taken.name}已经分配给${taken.seller?.name ?? '别人'}！`)
      for (const one of chosen) Object.assign(one, { seller, store: seller.store })
      return ok(null, `成功分配${chosen.length}位客户！`)
    }),
    getOrPost(
      '/precustomer/getprecustomerlist',
      [
        ...(['strCustGrade', 'strSearchCondition', 'followDataType', 'folowDayType', 'strTagCode'] as const),
        ...(['CodeCount', 'PageSize', 'PageIndex', 'comCode?', 'strJob?', 'iOverDay?', 'strjobnum?'] as const),
        ...(['strJDdpType?', 'iJdDPOverDay?', 'strJdDPOverDayType?'] as const),
      ],
      (asked, me) => {
        const grade = oneOf('strCustGrade', asked.strCustGrade, grades)
        const tests: Test[] = [
          (one) => isWorkedOn(one) && one.grade === grade,
          named(asked.strSearchCondition),
          markedWith(asked.strTagCode, asked.CodeCount),
          scopes[oneOf('strJob', asked.strJob ?? 'ALL', ['ALL', 'HELP', 'MY'])](me),
          ({ store, seller }) =>
            ['', store.id].includes(asked.comCode ?? '') && ['', seller?.id ?? ''].includes(asked.strjobnum ?? ''),
          (one) => !Number(asked.iOverDay) || daysSince(lastContact(business, one)) > Number(asked.iOverDay),
          commentedOn(asked.strJDdpType, asked.iJdDPOverDay, asked.strJdDPOverDayType),
        ]
        const found = newest(all(customers).filter((one) => tests.every((passes) => passes(one))))
        return ok({ list: pageOf(found, asked.PageIndex, asked.PageSize).map(opportunity), total: found.length })
      },
    ),
  ]
}
