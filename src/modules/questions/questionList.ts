import { field } from '@/kit/card/field'
import { dayOf } from '@/kit/dates'
import { documentList } from '@/kit/list/documentList'
import { sayWhy, tenant } from '@/server/request'
import { type Question, questionTypes } from './records'

async function recordReading({ FID }: Question) {
  const reply = await tenant.post('/operation/add', { TargetId: FID, TargetType: 6, OperationType: 2 })
  if (reply.failure) sayWhy(reply)
  return !reply.failure
}

export default documentList<Question, 'type'>({
  title: '问答',
  request: ({ filters }) => ({
    path: '/questionanswer/getquestionlist',
    timeout: 10_000,
    method: 'GET',
    fields: { ...filters, pageindex: 1, pagesize: 999 },
  }),
  filters: [
    {
      sets: 'type',
      start: '销售',
      refreshes: true,
      options: questionTypes.map((type) => ({ label: type, value: type })),
    },
  ],
  key: 'FID',
  card: [field('', 'FTitle'), field('', ({ CreationDate }) => dayOf(CreationDate) || undefined)],
  /** That somebody has read it is recorded first, and whatever the server says to that, the question opens. */
  acts: () => [
    { guard: 1000 },
    { does: (question, here) => here.awaits(recordReading(question)) },
    { open: ({ FID, FTitle }) => ['questions_details', { getFID: FID, title: FTitle }] },
  ],
  add: [{ guard: 1000 }, { open: () => ['questions_add'] }],
})
