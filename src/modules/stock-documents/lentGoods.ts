import { changesOf } from '@/kit/action/changes'
import { type Field, field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import type { MasterDetail } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import type { OpenFilter } from '@/kit/list/definition'
import { lockTabs } from '@/kit/list/requests'
import { joined, textOf } from '@/kit/values'
import { refusedRight } from '@/server/rights'
import { mayAddPicture } from './mayAddPicture'
import { lentLines } from './otherGoods'
import type { LentGoods, OtherLine } from './records'

/** Lists of loans begin with what waits for the business, and none shows them all. */
export const statesOfLoans = (unapproved: string): OpenFilter<'strtype', object> => ({
  sets: 'strtype',
  start: 'unfbusapp',
  options: [
    { label: '业务审核', value: 'unfbusapp' },
    ...lockTabs.filter(({ value }) => value !== 'all'),
    { label: '未核准', value: 'unfacc', count: unapproved },
    { label: '已核准', value: 'facc' },
  ],
})

/** The right that a state takes, what a refusal calls it, and whom to tell. */
interface Change {
  right: string
  refused: string
  path: string
}

interface Lending {
  title: string
  name: '借货管理' | '还货管理'
  /** The form of the tenant's desktop program that the rights belong to. */
  form: string
  /** The document's number, and the name that it has in requests. */
  bill: 'stkOutNo' | 'stkInNo'
  number: string
  load: string
  lead: Field<LentGoods>
  pieces: Field<LentGoods>
  fields: Field<LentGoods>[]
  mobile: 'CustMob' | 'Custmob'
  picture: { right: string; record: string; number: string }
  review: Change
  unreview: Change
  lock: Change
  unlock: Change
  approve: Change
  disapprove: Change
}

/** The page of a loan, or of its return. */
export function lentGoodsDetail({ name, form, bill, number, mobile, picture, ...kind }: Lending) {
  const { rightThenQuestion, questionThenRight } = changesOf({ form, number })
  const asked = (what: string, { refused, ...change }: Change, title = `${what}${name}单`) => ({
    ...change,
    refused: refusedRight(refused),
    title,
    confirm: `确定${what}${name}单？`,
  })

  return documentDetail<LentGoods, MasterDetail<LentGoods, OtherLine>>({
    title: kind.title,
    number: 'strStkInNo',
    load: (known) => ({ path: kind.load, method: 'GET', fields: { [number]: known } }),
    lead: kind.lead,
    sums: [kind.pieces],
    fields: [
      ...kind.fields,
      field('分店', 'branchName'),
      field('打印次数', 'PCount', { look: 'red' }),
      field('导购', 'jobstaffName'),
      field('客户', (master) => joined`${master.CustName}（${master[mobile]}）`),
      field('地址', 'custAddress', { wide: true }),
      field('备注', 'remark', { wide: true }),
    ],
    pictures: {
      caption: '相关图片',
      number: ({ master }) => textOf(master[bill]),
      subject: name,
      slots: [
        {
          shows: ({ master }) => master.fpic,
          fill: {
            slot: 0,
            route: { record: picture.record, number: picture.number },
            allowed: mayAddPicture({
              name: `${name}单`,
              right: picture.right,
              form,
              settled: ['facc', 'ifapprove', 'fBusApp'],
            }),
          },
        },
      ],
    },
    sections: [lentLines],
    toggles: [
      {
        ...reviewed('fBusApp'),
        does: questionThenRight(asked('业务审核', kind.review)),
        undoes: questionThenRight(asked('取消业务审核', kind.unreview, '取消业务审核')),
      },
      {
        ...locked('ifapprove'),
        does: rightThenQuestion(asked('锁定', kind.lock)),
        undoes: rightThenQuestion(asked('解锁', kind.unlock)),
      },
      {
        ...approved('facc', '财务已核', '财务核准'),
        does: rightThenQuestion(asked('财务核准', kind.approve)),
        undoes: rightThenQuestion(asked('取消财务核准', kind.disapprove)),
      },
    ],
  })
}
